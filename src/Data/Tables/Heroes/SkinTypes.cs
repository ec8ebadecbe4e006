namespace Qel.Shared;

public enum SkinType
{
    None = 0, Default = 1, EvolveSkin = 2, RankSkin = 3, CostumeSkin = 4, Max = 5, Count = 4
}

public enum SexType
{
    None = 0, Male = 1, Female = 2, Max = 3, Count = 2
}

public enum SlotType
{
    None = 0, Stat = 1, Special_1 = 2, Special_2 = 3, Special_3 = 4, Max = 5, Count = 4
}
