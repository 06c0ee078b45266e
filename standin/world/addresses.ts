/*
 * Keeps the addresses of all users in one list, newest first, so every reader has to pick out
 * those of one user.
 */
import type { ShippingAddress } from '@/backend/account'
import type { User } from './users'

export type Address = ShippingAddress & { userId: number }

/** Where parcels go. A user has one default address at most. */
export class Addresses {
  all: Address[] = []
  private lastId = 0

  add(given: Omit<Address, 'id'>) {
    // Ids start at 1 and are not used again after a removal.
    const address = { ...given, id: ++this.lastId }
    this.all.unshift(address)
    // Runs after the insertion, because the new address is marked within the list.
    if (address.isDefault) this.makeDefault(address)
  }

  makeDefault(address: Address) {
    for (const other of this.all) if (other.userId === address.userId) other.isDefault = other === address ? 1 : 0
  }

  remove(address: Address) {
    // Needs the very object from the list, not a copy. Removing the default address leaves its
    // user without one.
    this.all.splice(this.all.indexOf(address), 1)
  }
}

export function sampleAddresses([me]: User[]) {
  const addresses = new Addresses()
  const mine = { userId: me.id, name: me.name, phone: me.phone, province: '广东省', city: '深圳市' }
  addresses.add({ ...mine, district: '福田区', address: '福中路 32 号 18 楼前台', isDefault: 0 })
  addresses.add({ ...mine, district: '南山区', address: '海岸花园 6 栋 1203', isDefault: 1 })
  return addresses
}
