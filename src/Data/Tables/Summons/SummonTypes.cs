/*
 * Names link and probability numbers cast by the summon tables, plus the kinds of list group.
 */
namespace Qel.Shared;

public enum ProbabilityValue
{
    None = 0, Default = 1, ProbabilityUp = 2, Max = 3, Count = 2
}

public enum LinkTable
{
    None = 0, Default = 1, EventAdmin = 2, CashShop = 3, Max = 4, Count = 3
}

public enum ListGroupType
{
    None = 0, Hero = 1, Equip = 2, Item = 3, Max = 4, Count = 3
}
