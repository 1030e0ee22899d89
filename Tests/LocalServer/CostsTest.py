import ast
import pathlib
import re
import unittest

ROOT = pathlib.Path(__file__).resolve().parents[2]

# What may rightly follow at once, or can't, since its window closes or changes with it.
MAY_FOLLOW = {
    'its box closes': 'BuyDiscountItem BuyGameStoreItem BuyMysticItem GiveGameStoreItem JueweiStoreList PlayerBuyNPCItem '
                      'SendPlayerFlower DepotItem2Bag FinishAirPlane',
    'he sees the fight end': 'FastPKOver',
    'one after the other': 'BuyItem HandUpgradeMagicItem HeroAddSkillExp SendTransferLottery SubmitGuildCoin',
    'the other one has to agree': 'ConfimDeal',
    'the server gives it once': 'GetFunbenCompletedAwards',
}


def functions():
    """All of the local server's features: whom each function names, and whether it answers a request."""
    found = {}
    for file in (ROOT / 'LocalServer/Scripts').glob('*.py'):
        for node in ast.walk(ast.parse(file.read_text())):
            if isinstance(node, ast.FunctionDef):
                named = {(each.value.id, each.attr) for each in ast.walk(node)
                         if isinstance(each, ast.Attribute) and isinstance(each.value, ast.Name)}
                named |= {(file.stem, each.id) for each in ast.walk(node) if isinstance(each, ast.Name)}
                answers = any(isinstance(each, ast.Name) and each.id == 'asked' for each in node.decorator_list)
                found[file.stem, node.name] = named, answers
    return found


class CostsTest(unittest.TestCase):
    def test_a_second_tap_pays_nothing(self):
        """Whatever the server lets him pay for is sent once, or stands above."""
        all_of_them, pays, count = functions(), {('hero', 'pay')}, 0
        while count != len(pays):
            count = len(pays)
            pays |= {name for name, (named, _) in all_of_them.items() if named & pays}
        paid = {name for (file, name), (_, answers) in all_of_them.items() if answers and (file, name) in pays}
        code = ''.join(file.read_text() for file in (ROOT / 'Classes/Game/GameModule').rglob('*.cpp'))
        once = set(re.findall(r'(?:{CMD_|SendJsonMsg\()(\w+)[,{][^{}]*}?, (?:\w+ \? )?SENT::Once', code))
        may_follow = set(' '.join(MAY_FOLLOW.values()).split())
        self.assertEqual(paid - once, may_follow)


if __name__ == '__main__':
    unittest.main()
