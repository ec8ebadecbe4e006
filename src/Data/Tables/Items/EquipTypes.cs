/*
 * Names the numbers behind attack kinds, set options, reforging and equipment upgrades. Where an
 * enum has Count, it repeats the last real value: AttackType 2 is both Magic and Count.
 */
namespace Qel.Shared;

public enum AttackType
{
    None = 0, Attack = 1, Magic = 2, Max = 3, Count = 2
}

public enum OptionType
{
    None = 0, Smite = 1, Fury = 2, Ironskin = 3, Indomitable = 4, Breakthrough = 5, ChainAttack = 6, Max = 7, Count = 6
}

public enum ReforgePossibleType
{
    None = 0, SameIndex = 1, Max = 2, Count = 1
}

public enum EquipUpgradeType
{
    None = 0, HeroEquip_Upgrade = 1001, SpiritEquip_Upgrade = 2001
}

public enum UpgradeType
{
    None = 0, Upgrade = 1, Reforge = 2, Max = 3, Count = 2
}
