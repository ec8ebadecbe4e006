/*
 * Answers whether a dot for heroes, spirits, equipment, items or books should be lit. The checks
 * on new things read the lists of what has come in, and the Slot variants narrow the question to
 * the ids behind one menu entry. The checks on book rewards work them out from the catalogs and
 * tables, and the general ones fall back to a stored flag while that data isn't there. Nothing is
 * changed here, so the checks can be repeated freely.
 */
using System.Runtime.InteropServices;
using Qel.Shared;

namespace Qel.Logics;

/// <summary>What waits among heroes, items and books.</summary>
public partial class Notification
{
    private const int LearningGroup = 2; // the kind of unit group that has learning books
    private const int Nothing = -1;

    /// <summary>
    /// A missing list fails the pattern just as an empty one does, so the answer is false before
    /// OnInit.
    /// </summary>
    public bool CheckAddHero() => addNewUnitList_.GetValueOrDefault(UnitType.Hero) is { Count: > 0 };
    public bool CheckAddSpirit() => addNewUnitList_.GetValueOrDefault(UnitType.Spirit) is { Count: > 0 };
    public bool CheckAddHeroSlot(List<long> keys) => IsAnyNew(UnitType.Hero, keys);
    public bool CheckAddSpiritSlot(List<long> keys) => IsAnyNew(UnitType.Spirit, keys);

    /// <summary>
    /// AsSpan turns a null list into an empty span, so a missing list gives false instead of an
    /// exception. Neither list may change while the spans are in use.
    /// </summary>
    private bool IsAnyNew(UnitType type, List<long> ids) =>
        CollectionsMarshal.AsSpan(addNewUnitList_.GetValueOrDefault(type)).ContainsAny(CollectionsMarshal.AsSpan(ids));

    public bool CheckAddEquipItem(eNotificationType kind) => addNewEquipItemList_.Exists(serial => KindOf(SubTypeOf(serial)) == kind);
    public bool CheckAddItem(ItemType type) => addNewMaterialItemList_.Exists(id => ItemTable.table_.FindData(id)?.eItemType == type);

    public bool CheckAddHeroCostumeSlot(List<long> heroUnits) => heroUnits.Exists(unit => CheckAddNewHeroCostume((int)unit));
    /// <summary>
    /// Compares skin indexes over all heroes; the hero they belong to plays no part.
    /// </summary>
    public bool CheckAddSkinSlot(List<long> skins) => addNewHeroCostume_.Values.Any(known => known.Exists(skin => skins.Contains(skin)));

    /// <summary>A learning book that the player can rank up.</summary>
    public static bool CheckLearningBookReward()
    {
        // Without the monster catalog nothing can be worked out, so the flag decides.
        if (!Hero.instance.IsMonsterCatalogInit) return CheckFlag(eNotificationType.Book_LearningReward);
        return Hero
            .instance.GetCatalogMonsterList()
            .Exists(static monster =>
                monster is not null
                && UnitTable.table_.FindData(monster.Unit) is { } unit
                && (HasBooks(unit.Group01) || HasBooks(unit.Group02))
                && LearningBooks.IsReady(monster)
            );

        static bool HasBooks(int group) => group != Nothing && UnitGroupTable.table_.FindData(group)?.GroupType == LearningGroup;
    }

    /// <summary>
    /// Looks only at readiness: the unit groups are not tested and there is no flag to fall back
    /// on. A monster missing from the catalog counts as not ready.
    /// </summary>
    public static bool CheckLearningBookRewardSlot(List<long> monsterUnits) =>
        monsterUnits.Exists(static key =>
            Hero.instance.GetCatalogMonster((int)key) is { } monster && LearningBooks.IsReady(monster));

    /// <summary>Heroes who belong together and whom the player has all had.</summary>
    public static bool CheckConnectionBookReward() =>
        Hero.instance.GetCatalogHeroList() is { Count: > 0 } known && Relationship.instance.IsSetting
            ? RelationShipTable.table_.Values.Any(row => IsComplete(row, known))
            : CheckFlag(eNotificationType.Book_ConnectionReward);

    /// <summary>
    /// Only the first id is used. With no catalog of heroes the answer is false, where the general
    /// check would ask the flag.
    /// </summary>
    public static bool CheckConnectionBookRewardSlot(List<long> relations) =>
        relations.Count > 0
        && RelationShipTable.table_.FindData((int)relations[0]) is { } row
        && Hero.instance.GetCatalogHeroList() is { Count: > 0 } known
        && IsComplete(row, known);

    /// <summary>
    /// Zero or less marks an empty place in the row. With heroes 11, 12, 0, 0, 0 and 11, 12, 30
    /// known, the row is complete unless its reward is among those taken. A missing repository
    /// counts as nothing taken.
    /// </summary>
    private static bool IsComplete(RelationShipTable row, List<int> known) =>
        Relationship.instance.Repository?.RelationshipRewards.Exists(taken => taken.Unit == row.Index) != true
        && Array.TrueForAll(
            [row.HeroUnit01, row.HeroUnit02, row.HeroUnit03, row.HeroUnit04, row.HeroUnit05],
            unit => unit <= 0 || known.Contains(unit)
        );
}
