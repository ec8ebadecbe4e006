/*
 * Names the states and kinds that random boxes, fixed item lists and recipes store. SealCheck has
 * a real value at 0, so its Count equals Max.
 */
namespace Qel.Shared;

public enum SealCheck
{
    PASS = 0, TRUE = 1, FALSE = 2, Max = 3, Count = 3
}

public enum TableType
{
    None = 0, UnitTable = 1, ItemTable = 2, RandomBoxGroup = 3, Max = 4, Count = 3
}

public enum DropType
{
    None = 0, HeroMileage = 1, EquipMileage = 2, GuildRaidOpenValue = 3, Max = 4, Count = 3
}

public enum MixType
{
    None = 0, BeyondCompose = 1, EssenceDecompose = 2, EssenceCompose = 3, EventItemMix = 4, AwakeStone = 5, Max = 6, Count = 5
}
