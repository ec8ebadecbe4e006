/*
 * Holds one hero's state and derives rows, skills and status from it. A record enters through
 * UpdateSharedHero, from the constructor as well as on later changes, and ends in UpdateHero,
 * which resets the shown level, adds unlocked skills and calculates the status. The On methods
 * apply single changes, and several of them raise an event for the hero's id afterwards. The
 * status depends on unit, real level, evolve, rank, skin, gear and skills, so whoever changes one
 * of these has to calculate it again.
 */
using Qel.Consts;
using Qel.Events.Hero;
using Qel.Shared;
using QelNotify;
using QelNotify.Lobby;

namespace Qel.Objects;

/// <summary>A hero with its design rows: the player's own, another player's, or a preview.</summary>
public partial class Hero
{
    /// <summary>
    /// Also sets UnitTable and SkinTable, which are declared as null! and rely on this call.
    /// </summary>
    private Hero(Shared.Hero record) => UpdateSharedHero(record);

    public UnitTable UnitTable { get; private set; } = null!;
    public UnitSkinTable SkinTable { get; private set; } = null!;
    public StatusCalculator StatusCalculator { get; } = new(TableLogic.Instance);

    public long HeroId { get; private set; }
    public int HeroUnit { get; private set; }

    /// <summary>The costume that is worn, 0 for the unit's own look.</summary>
    public int SkinItemIndex { get; private set; }
    public bool Lock { get; private set; }
    public bool Seal { get; private set; }
    public DateTime RegTime { get; private set; }
    public int HeroEnchantBonus { get; private set; }
    public int CubeEnchantBonus { get; private set; }
    public int HeroLimitTranscendBonus { get; private set; }
    public int Evolve { get; set; }
    public int Rank { get; private set; }
    public int Upgrade { get; private set; }

    public int Skin => SkinTable.Index;
    public int Tier => UnitTable.Tier;
    public BattleType BattleType => UnitTable.eBattleType;

    public void UpdateSharedHero(Shared.Hero? record)
    {
        if (record is null) return;
        HeroId = record.HeroId;
        HeroUnit = record.Unit;
        Lock = record.Lock;
        Seal = record.Seal;
        RegTime = record.RegTime;
        HeroEnchantBonus = record.EnchantBonus;
        CubeEnchantBonus = record.CubeEnchantBonus;
        HeroLimitTranscendBonus = record.LimitBeyondBonus;
        // The row has to be there before Wear and StartingSkills, which read it; StartingSkills
        // needs the new Evolve as well.
        UnitTable = UnitTable.GetData(HeroUnit);
        (Evolve, Rank, Upgrade) = (record.Evolve, record.Rank, record.Upgrade);
        (RealLevel, RealExp) = (record.Level, record.Exp);
        Wear(record.Skin);
        Skills.Set(record.Skills ?? HeroRules.StartingSkills(UnitTable, Evolve));
        // The pieces are given HeroId, which is why it is set above.
        SetEquipItems(record.Gears);
        SetPotentialitys(record.Potentiality);
        // Comes last, because the status is calculated from everything set before.
        UpdateHero();
    }

    /// <summary>Brings skills and status in line with how far the hero has grown.</summary>
    public void UpdateHero()
    {
        ResetDummyInfo();
        UnitTable = UnitTable.GetData(HeroUnit);
        AddUnlockedSkills();
        CalcHeroStatus();
    }

    /// <summary>
    /// Takes RealLevel and not Level, so trying items doesn't change the status.
    /// </summary>
    public void CalcHeroStatus() => StatusCalculator.CalcHeroStatus(HeroUnit, RealLevel, Evolve, Rank, SkinItemIndex, Gears, Skills);

    public void OnLock(bool isLock)
    {
        Lock = isLock;
        HeroEvent.OnLockHero(HeroId, isLock);
    }

    public void OnEvolve(Shared.Hero newRecord)
    {
        // Tests the evolve before the change: a hero at the maximum ignores the record, and no
        // event goes out.
        if (!IsEnableEvolve()) return;
        UpdateSharedHero(newRecord);
        HeroEvent.OnEvolveHero(HeroId);
    }

    /// <summary>
    /// The status isn't calculated from Upgrade, so nothing is recalculated here; it counts for the
    /// level cap.
    /// </summary>
    public void OnUpgrade(int upgrade)
    {
        Upgrade = upgrade;
        HeroEvent.OnUpgradeHero(HeroId);
    }

    public void OnAwake(Shared.Hero newRecord)
    {
        UpdateSharedHero(newRecord);
        // The record may bring another unit, which then has to be in the catalog too.
        Logics.Hero.instance.AddCatalogHero(newRecord.Unit);
        HeroEvent.OnAwake(newRecord.HeroId);
    }

    public void OnRankUp()
    {
        if (!IsEnableRankUp()) return;
        // The enchant bonuses start from zero again with each new rank gained this way.
        HeroEnchantBonus = CubeEnchantBonus = 0;
        OnRankUp(Rank + 1);
        HeroEvent.OnRankUpHero(HeroId);
        HeroDetailInforefresh.TempInstance.isInit = false;
        HeroDetailInforefresh.TempInstance.BroadCast();
    }

    public void OnRankUp(int rank)
    {
        // A rank above HeroConst.MaxRank is cut down to it. UpdateHero then adds the skills that
        // the rank opens.
        Rank = Math.Min(rank, HeroConst.MaxRank);
        UpdateHero();
    }

    public void OnEnchantBonus(int enchantBonus) => HeroEnchantBonus = enchantBonus;
    public void OnCubeEnchantBonus(int cubeEnchantBonus) => CubeEnchantBonus = cubeEnchantBonus;
    public void OnLimitTranscendBonus(int count) => HeroLimitTranscendBonus = count;

    public void OnUnSeal()
    {
        Seal = false;
        UpdateHero();
        HeroEvent.OnUnSealHero(HeroId);
        QelUISoundPlayer.PlaySound(eUISound.Hero_Unseal, false);
    }

    public void SetSkin(int skin)
    {
        Wear(skin);
        // The worn item counts in the status, so this has to follow Wear.
        CalcHeroStatus();
        // Sends Skin, the index of the skin row, and not the item index that was passed in.
        HeroSkinNotify.OnUseSkin(HeroId, Skin);
    }

    private void Wear(int costume)
    {
        SkinItemIndex = costume;
        // A costume is an item whose TypeValue names the skin row. With 0, an unknown item or one
        // of another type, the unit's own skin is used, though SkinItemIndex keeps the number.
        var item = costume >= 1 ? ItemTable.table_.FindData(costume) : null;
        SkinTable = UnitSkinTable.GetData(item?.eItemType == ItemType.Skin ? item.TypeValue : UnitTable.Skin);
    }

    public int GetNameIndex() => UnitTable.Name;
    public int GetTitleIndex() => SkinTable.Title;
    public string GetName() => GetNameIndex().zorLevelString();
    public string GetTitle() => GetTitleIndex().zorLevelString();

    public float GetStatusValue(StatusType type) => StatusCalculator.GetStatusValue(type);
    public float GetBattlePoint() => GetStatusValue(StatusType.BattlePower);

    /// <summary>Fighters come first in lists, then the material for levels, then that for ranks.</summary>
    public int GetHeroTypePriority() => IsHeroType() ? 0 : IsLevelUpMaterialHero() ? 1 : IsRankUpMaterialHero() ? 2 : int.MaxValue;

    public bool IsHeroType() => BattleType.IsFighter();
    public bool IsGrowthMaterialHero() => BattleType.IsGrowthMaterial();
    public bool IsLevelUpMaterialHero() => BattleType.IsLevelUpMaterial();
    public bool IsRankUpMaterialHero() => BattleType.IsRankUpMaterial();
    public bool IsAwakeHero() => UnitTable.eSubType == SubType.Awake;
    public bool IsMythlogyAwakeHero() => TableExtended.IsMythlogyAwakeHero(UnitTable);
}
