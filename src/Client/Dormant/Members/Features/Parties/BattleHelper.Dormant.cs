/*
 * Picks a monster's level by its kind and builds spawn ids from decimal fields. Index 12, wave 3,
 * step 4 and count 5 give 12030405; ids stay distinct while wave, step and count are each from 0
 * to 99.
 */
using MonsterKind = BattleSystem.Component.MonsterKind;

namespace Qel.Helpers;

public static partial class BattleHelper
{
    /// <summary>
    /// Kinds that aren't listed take the normal level.
    /// </summary>
    public static int GetMonsterLevel(BattleLevelTable level, MonsterKind monsterKind) => monsterKind switch
    {
        MonsterKind.Monster_1 or MonsterKind.Monster_6 => level.BossLv,
        MonsterKind.Monster_2 or MonsterKind.Monster_3 => level.NamedLv,
        _ => level.NomalLv,
    };

    /// <summary>The id of a monster that is spawned.</summary>
    public static long GetGuid(int index, int wave, int step, int count) => index * 1_000_000L + wave * 10_000 + step * 100 + count;
}
