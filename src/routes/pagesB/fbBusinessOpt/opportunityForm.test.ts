/*
 * Checks that an opportunity survives the way from the server through readForm and back through
 * toBody. Each case overlays a few fields on one complete echo, and toMatchObject compares just
 * the fields it names.
 */
import type { BusinessOpportunityEcho } from '@contract'
import { expect, test } from 'vitest'
import { readForm, toBody } from './opportunityForm'

const known: BusinessOpportunityEcho = {
  title: '人行天桥安装',
  bo_id: 1,
  bo_name: '工程分包',
  project_type_id: 2,
  project_type_name: '交通工程',
  pre_selection_name: '',
  project_budget_unit: 1,
  is_included: 0,
  validity_period: '2099-8-1',
  content: '两座天桥',
  work_content: '吊装',
  other_requirements: '',
  position: '集安路',
  position_name: '同安工业集中区',
  lat: 24.7301,
  lng: 118.1524,
  contact_person: '陈建国',
  contact_telephone: '0592-5551234',
  contact_email: '',
  is_fee: 0,
  fee: '',
  release_type: 1,
  gyq_ids: '',
  is_release: 1,
}

/**
 * The echo above has no project_budget, so this overlay alone reads as an empty amount; 0 and
 * '0.00' must end the same way, as a range.
 */
const range = { pre_selection_id: 3, pre_selection_name: '50-100万元' }
const asRange = { project_budget_type: '1', project_budget: '', pre_selection_id: 3 }

test.each([
  [range, asRange],
  [{ ...range, project_budget: 0 }, asRange],
  [{ ...range, project_budget: '0.00' }, asRange],
  [
    { project_budget: 80, pre_selection_name: '80万元' },
    { project_budget_type: '0', project_budget: '80', project_budget_unit: '1', pre_selection_id: '' },
  ],
])('a budget that came as %j is saved as it was', (budget, saved) => {
  // In the last case a name comes without an id, so no range is read and the 80 is what is sent.
  expect(toBody(readForm({ ...known, ...budget }), [], [])).toMatchObject(saved)
})

test.each([
  ['+86 138 0000 0002', '13800000002'],
  ['0592-5551234', '0592-5551234'],
  ['13800000002-801', '13800000002-801'],
])('the telephone %s is sent as %s', (contact_telephone, sent) => {
  expect(toBody({ ...readForm(known), contact_telephone }, [], [])).toMatchObject({ contact_telephone: sent })
})
