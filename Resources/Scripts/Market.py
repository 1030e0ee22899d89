"""The market: what is asked before something is bought there, or another place opens."""

from Write import box, boxes

boxes(box(20008, "激活这个寄售位吗？", "OnActive_ConsignGird"),
      box(20009, "花%s购买{002%s}吗？（数量：%s）", "OnBuyConsign"))
