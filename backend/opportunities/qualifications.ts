/*
 * Reshapes the work type tree of one kind into the three-level choice of qualifications.
 */
import type { QualificationNode, WorkTypeNode } from '@contract'
import { workTree } from '../jobs/workTypes'
import type { WorkType } from '../jobs/records'
import type { Store } from '../store'

const levels = 3

/**
 * Only third-level nodes keep their id, so groups and sections can't be chosen themselves;
 * anything deeper is cut off.
 */
const toNode = ({ id, text, is_show, children }: WorkTypeNode, level: number): QualificationNode =>
  level === levels
    ? { id, text, is_show }
    : { text, is_show, children: children.map((child) => toNode(child, level + 1)) }

/** What bidders may have to hold: groups of sections of qualifications. */
export const qualifications = (store: Store, kind: WorkType['kind']) =>
  workTree(store, kind).map((group) => toNode(group, 1))
