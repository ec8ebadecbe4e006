using Host;
using Qel.Shared;

namespace Qel.Objects;

/// <summary>A hero with its design rows: the player's own, another player's, or a preview.</summary>
public class Hero
{
    public UnitTable? unitTable_;
    public UnitSkinTable? unitSkinTable_;
    public StatusCalculator? statusCalculator_;
    public int dummyLevel_ = 1;
    public long dummyExp_;

    public UnitTable? UnitTable => unitTable_;
    public UnitSkinTable? SkinTable => unitSkinTable_;

    /// <summary>The level that is shown, also while items are only being tried.</summary>
    public int Level => dummyLevel_;
    public long Exp => dummyExp_;
    public int RealLevel { get; private set; }
    public long RealExp { get; private set; }

    public long HeroId { get; private set; }
    public int HeroUnit { get; private set; }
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

    /// <summary>A change of level that is shown later.</summary>
    public Action? LevelUpAction { get; set; }

    public Skills Skills { get; } = new();
    public List<EquipItem?> Gears { get; } = [null, null, null, null, null, null];
    public List<Skill> PotentialityAll { get; } = [];

    public int Skin => unitSkinTable_?.Index ?? 0;
    public int Tier => unitTable_?.Tier ?? 0;

    public static Hero? MakeHero(Shared.Hero? record)
    {
        if (record is null) return null;
        var hero = new Hero();
        hero.UpdateSharedHero(record);
        return hero;
    }

    public static Hero? MakeHero(HeroProfile? profile) => profile is null || profile.Unit == 0 ? null : MakeHero(new Shared.Hero
    {
        HeroId = profile.HeroId, Unit = profile.Unit, Evolve = profile.Evolve, Level = profile.Level,
        Upgrade = profile.Upgrade, Rank = profile.Rank, Skin = profile.Skin,
    });

    public static Hero? MakeHero(HeroBrief? brief) => brief is null || brief.Unit == 0 ? null : MakeHero(new Shared.Hero
    {
        HeroId = brief.HeroId, Unit = brief.Unit, Evolve = brief.Evolve, Level = brief.Level, Upgrade = brief.Upgrade, Rank = brief.Rank,
    });

    public static Hero? MakeHero(UnitTable? unit) => MakeHero(0, unit, false);

    public static Hero? MakeHero(long heroId, UnitTable? unit) => MakeHero(heroId, unit, false);

    public static Hero? MakeHero(long heroId, UnitTable? unit, bool seal) =>
        unit is null ? null : MakeHero(heroId, unit, Math.Min(Consts.HeroConst.HeroBookMaxEvolve, (int)unit.Tier), seal);

    public static Hero? MakeHero(long heroId, UnitTable? unit, int evolve, bool seal) => unit is null ? null : MakeHero(new Shared.Hero
    {
        HeroId = heroId, Unit = unit.Index, Evolve = evolve, Level = 1, Seal = seal, RegTime = Helpers.TimeHelper.GetUtcNow(),
    });

    /// <summary>Takes the values of a record over.</summary>
    [Pending("skills and gears of a hero")]
    public void UpdateSharedHero(Shared.Hero record)
    {
        HeroId = record.HeroId;
        HeroUnit = record.Unit;
        SkinItemIndex = record.Skin;
        Lock = record.Lock;
        Seal = record.Seal;
        RegTime = record.RegTime;
        HeroEnchantBonus = record.EnchantBonus;
        CubeEnchantBonus = record.CubeEnchantBonus;
        HeroLimitTranscendBonus = record.LimitBeyondBonus;
        Evolve = record.Evolve;
        Rank = record.Rank;
        Upgrade = record.Upgrade;
        SetLevel(record.Level);
        SetExp(record.Exp);
        UpdateHero();
    }

    [Pending("the look of costumes")]
    public void UpdateHero()
    {
        unitTable_ = UnitTable.GetData(HeroUnit);
        unitSkinTable_ = UnitSkinTable.GetData(unitTable_.Skin);
        statusCalculator_ ??= new StatusCalculator();
    }

    public void SetLevel(int level) => RealLevel = dummyLevel_ = level;
    public void SetExp(long exp) => RealExp = dummyExp_ = exp;

    public void ResetDummyInfo()
    {
        dummyLevel_ = RealLevel;
        dummyExp_ = RealExp;
    }

    public string GetName() => StringTable.GetData(eZorStringType.Level, unitTable_?.Name ?? 0);
    public bool GetEquiped() => Gears.Exists(static g => g is not null);
    public EquipItem? GetEquipItem(ItemSubType slot) => Gears.ElementAtOrDefault((int)slot - (int)ItemSubType.Weapon);

    public string GetTitle() => StringTable.GetData(eZorStringType.Level, unitSkinTable_?.Title ?? 0);

    [Pending("the rules of heroes")]
    public float GetStatusValue(StatusType type)
    {
        Pending.Note();
        return default;
    }

    [Pending("the rules of heroes")]
    public float GetBattlePoint()
    {
        Pending.Note();
        return default;
    }

    [Pending("the rules of heroes")]
    public void CalcHeroStatus() => Pending.Note();

    [Pending("the rules of heroes")]
    public Skill? GetSkillOfSkillId(int skillId)
    {
        Pending.Note();
        return null;
    }

    [Pending("the rules of heroes")]
    public int GetHeroTypePriority()
    {
        Pending.Note();
        return int.MaxValue;
    }

    [Pending("the rules of heroes")]
    public bool IsHeroType()
    {
        Pending.Note();
        return true;
    }

    [Pending("the rules of heroes")]
    public bool IsMythlogyAwakeHero()
    {
        Pending.Note();
        return default;
    }

    [Pending("the rules of heroes")]
    public void GainDummyExp(int itemIndex, int count) => Pending.Note();

    [Pending("the rules of heroes")]
    public void SetSkin(int skin) => Pending.Note();

    [Pending("the rules of heroes")]
    public void OnLock(bool isLock) => Pending.Note();

    [Pending("the rules of heroes")]
    public void OnUpgrade(int upgrade) => Pending.Note();

    [Pending("the rules of heroes")]
    public void OnLimitTranscendBonus(int count) => Pending.Note();

    [Pending("the rules of heroes")]
    public void OnEvolve(Shared.Hero newRecord) => Pending.Note();

    [Pending("the rules of heroes")]
    public void OnRankUp() => Pending.Note();

    [Pending("the rules of heroes")]
    public void OnEnchantBonus(int enchantBonus) => Pending.Note();

    [Pending("the rules of heroes")]
    public void OnCubeEnchantBonus(int cubeEnchantBonus) => Pending.Note();

    [Pending("the rules of heroes")]
    public void OnUnSeal() => Pending.Note();

    [Pending("the rules of heroes")]
    public void OnAwake(Shared.Hero newRecord) => Pending.Note();

    [Pending("the rules of heroes")]
    public void UnequipItem(ItemSubType slotType) => Pending.Note();

    [Pending("the rules of heroes")]
    public void OnRegistPotentiality(int slotIndex, int skillId) => Pending.Note();

    [Pending("the rules of heroes")]
    public void OnGetPotentiality(int skillId) => Pending.Note();

    [Pending("the rules of heroes")]
    public void OnLevelUpPotentiality(int skillId, int level) => Pending.Note();
}
