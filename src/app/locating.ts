import { shallowRef } from 'vue'
import { storage } from '@/runtime/storage'

/** A position fix is on its way. Each start begins with one, once the user was asked. */
export const isLocating = shallowRef(!!storage.get('hasAgreedPermissionLocation'))
