using Host;
using Qel.Flags.Logic;
using Qel.Shared;

namespace Qel.Logics;

/// <summary>The player's heroes.</summary>
[Pending("the hero collection")]
public class Hero : BaseLogic<Hero>
{
    private readonly OrderedDictionary<long, Objects.Hero> heroes_ = [];

    /// <summary>Heroes chosen as material.</summary>
    public readonly List<long> materialRegistList = [];

    public bool InitCollectionList { get; set; }
    public bool RefreashCatalogMonster { get; set; }

    public List<Objects.Hero> HeroList => [.. heroes_.Values];

    public override void OnCleanUp() => heroes_.Clear();

    /// <summary>The hero is chosen as material for the growth of another.</summary>
    public bool IsExistMaterialHeroList(long heroId) => materialRegistList.Contains(heroId);

    public bool DeleteMaterialHeroList(long heroId) => materialRegistList.Remove(heroId);

    public int MaterialHeroListCount() => materialRegistList.Count;

    public void ClearMaterialHeroList() => materialRegistList.Clear();

    public Objects.Hero? GetHero(long heroId) => heroes_.GetValueOrDefault(heroId);

    public bool AddHero(Shared.Hero hero, bool autoLock) => Add(Objects.Hero.MakeHero(hero));

    public bool AddHero(long heroId, UnitTable? unit, int evolve, bool seal, bool autoLock) =>
        Add(Objects.Hero.MakeHero(heroId, unit, evolve, seal));

    public void DeleteHero(long heroId) => heroes_.Remove(heroId);

    private bool Add(Objects.Hero? hero) => hero is not null && heroes_.TryAdd(hero.HeroId, hero);

    [Pending("the hero collection")]
    public static void RequestCatalogHero()
    {
        Pending.Note();
        ReceiveLogicData.SetReceived(eDataType.CatalogHero);
    }

    [Pending("the hero collection")]
    public void AddCatalogMonster(int unit) => Pending.Note();

    [Pending("the hero collection")]
    public void AddHeroRating(HeroRating rating) => Pending.Note();

    [Pending("the hero collection")]
    public void ClearHeroRating() => Pending.Note();

    [Pending("the hero collection")]
    public HeroRating? GetHeroRating(int heroUnit)
    {
        Pending.Note();
        return null;
    }

    [Pending("the hero collection")]
    public void RequestHeroRating(int heroUnit, bool update) => Pending.Note();

    [Pending("the hero collection")]
    public void SetCatalogHeroList(List<int>? list) => Pending.Note();

    [Pending("the hero collection")]
    public void SetCatalogMonsterList(List<MonsterInfo>? list) => Pending.Note();

    [Pending("the hero collection")]
    public void SetCatalogMonsterRank(int unit, byte rank) => Pending.Note();

    [Pending("the hero collection")]
    public void OnEvolveHero(Shared.Hero? newSharedHero) => Pending.Note();

    [Pending("the hero collection")]
    public void OnLockHero(long heroId, bool isLock) => Pending.Note();

    [Pending("the hero collection")]
    public void OnRankUpHero(long heroId, bool isSuccess, int enchantBonus, int cubeEnchantBonus) => Pending.Note();

    [Pending("the hero collection")]
    public void OnSkillUpgrade(long heroId, Shared.Skill? newSkill) => Pending.Note();

    [Pending("the hero collection")]
    public void OnSkillUpUpdateCost(HeroSkillUpResp resp) => Pending.Note();

    [Pending("the hero collection")]
    public void OnUpgradeHero(long heroId, int upgrade, int bonusCount, GrowthType growthType) => Pending.Note();

    [Pending("the hero collection")]
    public void ResponseHeroAwake(HeroAwakeResp resp, UnitGrowthTable? cost, uHeroInfos_Awake.RequestHeroAwakeInfo requestInfo) => Pending.Note();

    [Pending("the hero collection")]
    public void ResponseHeroCombine(UnitGrowthTable? cost, long deleteHero1, long deleteHero2, HeroCombineResp resp) => Pending.Note();

    [Pending("the hero collection")]
    public void ResponseHeroExpUp(HeroExpResp resp) => Pending.Note();

    [Pending("the hero collection")]
    public void ResponseHeroPotentialityChange(HeroPotentialityChangeResp resp, bool isChange) => Pending.Note();

    [Pending("the hero collection")]
    public void ResponseHeroPotentialityReset(HeroPotentialityResetResp resp) => Pending.Note();

    [Pending("the hero collection")]
    public void ResponseHeroPotentialitySkillUp(HeroSkillUpResp resp, bool isGetSkill) => Pending.Note();

    [Pending("the hero collection")]
    public void ResponseHeroUnSeal(long heroId) => Pending.Note();

    /// <summary>The defeated monsters have come from the server.</summary>
    public bool isMonsterCatalogInit_;

    [Pending("the hero collection")]
    public List<MonsterInfo> GetCatalogMonsterList()
    {
        Pending.Note();
        return [];
    }

    [Pending("the hero collection")]
    public MonsterInfo? GetCatalogMonster(int unit)
    {
        Pending.Note();
        return null;
    }

    [Pending("the hero collection")]
    public List<int>? GetCatalogHeroList()
    {
        Pending.Note();
        return null;
    }

    [Pending("the hero collection")]
    public void SetSelectHeroRewardList(List<UnitReward>? rewards) => Pending.Note();
}
