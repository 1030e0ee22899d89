"""Towers: what is asked before a hero goes on."""

from Write import box, boxes

boxes(box(20083, "挑战第{002%d}层需要消耗一次挑战次数，继续吗？", "OnContinuePata2Challenge", kind=5),
      box(20084, "扫荡期间不能挑战，确定开始扫荡吗？", "OnContinuePata2Practice", kind=5))
