// The lucky wheel.
#pragma once

class CModLuckWheel {};
CModLuckWheel* ModLuckyWheel();
