import type { Mend } from './mending'

const plugin = '@capgo/native-purchases'

export const appStoreMends: Mend[] = [
  // At every start it would tell the store that whatever is still open was delivered, whether or not it was.
  {
    file: `${plugin}/ios/Sources/NativePurchasesPlugin/NativePurchasesPlugin.swift`,
    from: `                    await transaction.finish()
                    try? await Task.sleep`,
    to: '                    try? await Task.sleep',
  },
]
