/*
 * Names the raids in BossRaidTable; None is -1, and 0 is unnamed.
 */
namespace Qel.Shared;

public enum RaidType
{
    None = -1, Raid = 1, Guild_Raid = 2, World_Raid = 3, Raid_Solo = 4
}
