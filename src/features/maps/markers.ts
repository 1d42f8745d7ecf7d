import type { Id, UserLatLng } from '@contract'
import { DivIcon, Marker, type MarkerOptions } from 'leaflet'

export interface MapMarker extends Partial<UserLatLng> {
  id: Id
  /** The address of its picture. */
  icon: string
  /** In px. */
  width: number
  height: number
  /** Always stands with the marker. */
  label?: string
  /** The label has no ground of its own, which would cover others. */
  plain?: boolean
  /** It lies over the others. */
  isChosen?: boolean
}

export type PlacedMarker = MapMarker & UserLatLng

/** What people have written goes onto the map as text, never as HTML. */
function draw({ icon, width, height, label, plain }: MapMarker) {
  const element = document.createElement('div')
  const image = document.createElement('img')
  Object.assign(image, { src: icon, width, height, alt: label ?? '' })
  element.append(image)
  if (label) {
    const text = document.createElement('span')
    text.textContent = label
    text.classList.toggle('plain', !!plain)
    element.append(text)
  }
  return element
}

/** A marker stands with its foot on its place. */
export function toMarker(marker: PlacedMarker, onTap: () => void) {
  const { latitude, longitude, width, height, isChosen } = marker
  const options: MarkerOptions = {
    icon: new DivIcon({
      html: draw(marker),
      className: 'map-marker',
      iconSize: [width, height],
      iconAnchor: [width / 2, height],
    }),
    zIndexOffset: isChosen ? 9999 : 0,
    keyboard: false,
  }
  return new Marker([latitude, longitude], options).on('click', onTap)
}
