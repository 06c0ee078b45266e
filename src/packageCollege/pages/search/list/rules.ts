import type { CoachInfo, CollegeArticle, CollegeCalls, CollegeClass, FoundCollege } from '@/backend/college'

export interface Found {
  colleges: FoundCollege[]
  coaches: CoachInfo[]
  classes: CollegeClass[]
  posts: CollegeArticle[]
}

export const nothing: Found = { colleges: [], coaches: [], classes: [], posts: [] }

/** The first few of everything. Provinces and cities go by their short names there. */
export function mixed(answer: CollegeCalls['search/college/getCollegeSearch']['answer'] | null): Found {
  const { collegeIndexVOS, coachIndexVOS, classListVOS, collegeArticleListVOS } = answer ?? {}
  return {
    colleges: (collegeIndexVOS?.list ?? []).map(college => ({
      ...college,
      province: college.province?.replace(/省|自治区/, ''),
      city: college.city?.replace('市', ''),
    })),
    coaches: coachIndexVOS?.list ?? [],
    classes: classListVOS?.list ?? [],
    posts: collegeArticleListVOS?.list ?? [],
  }
}
