using Host;
using Qel.Events.Item;
using Qel.Shared;
using QelMessenger;

namespace Qel.Logics;

public partial class Hero
{
    private const int materialBasicCount_ = 12;

    /// <summary>The heroes that are chosen as material for the growth of another.</summary>
    public List<long> MaterialRegistList { get; } = new(materialBasicCount_);

    public bool IsExistMaterialHeroList(long heroId) => MaterialRegistList.Contains(heroId);
    public bool DeleteMaterialHeroList(long heroId) => MaterialRegistList.Remove(heroId);
    public int MaterialHeroListCount() => MaterialRegistList.Count;
    public void ClearMaterialHeroList() => MaterialRegistList.Clear();

    public void RequestLockHero(long heroId, bool isLock, Action? callback) => ClientCoroutine.Start(ProtocolLobby.HeroLock, heroId, isLock, callback);

    public void OnLockHero(long heroId, bool isLock) => GetHero(heroId)?.OnLock(isLock);

    /// <summary>The callback runs only when the seal is gone.</summary>
    public void RequestHeroUnSeal(long heroId, Action? callback) => ClientCoroutine.Start(ProtocolLobby.RequestHeroUnSeal, heroId, callback);

    public void ResponseHeroUnSeal(long heroId) => GetHero(heroId)?.OnUnSeal();

    private void OnLevelupItemEvent(IMessenger message)
    {
        if (message is LevelupItemEvent { EventType: LevelupItemEventType.HeroLevelupItem_Use } use) GetHero(use.HeroId)?.GainDummyExp(use.LevelupItem, use.Count);
    }

    [Pending("the growth of heroes")]
    public void OnEvolveHero(Shared.Hero? newSharedHero) => Pending.Note();

    [Pending("the growth of heroes")]
    public void OnRankUpHero(long heroId, bool isSuccess, int enchantBonus, int cubeEnchantBonus) => Pending.Note();

    [Pending("the growth of heroes")]
    public void OnSkillUpgrade(long heroId, Shared.Skill? newSkill) => Pending.Note();

    [Pending("the growth of heroes")]
    public void OnSkillUpUpdateCost(HeroSkillUpResp resp) => Pending.Note();

    [Pending("the growth of heroes")]
    public void OnUpgradeHero(long heroId, int upgrade, int bonusCount, GrowthType growthType) => Pending.Note();

    [Pending("the growth of heroes")]
    public void ResponseHeroAwake(HeroAwakeResp resp, UnitGrowthTable? cost, uHeroInfos_Awake.RequestHeroAwakeInfo requestInfo) => Pending.Note();

    [Pending("the growth of heroes")]
    public void ResponseHeroCombine(UnitGrowthTable? cost, long deleteHero1, long deleteHero2, HeroCombineResp resp) => Pending.Note();

    [Pending("the growth of heroes")]
    public void ResponseHeroExpUp(HeroExpResp resp) => Pending.Note();
}
