using Qel.Events.Item;
using Qel.Shared;
using QelMessenger;

namespace Qel.Logics;

public partial class Hero
{
    private const int materialBasicCount_ = 12, HighestCommonTier = 4;

    /// <summary>The heroes that are chosen as material for the growth of another.</summary>
    public List<long> MaterialRegistList { get; } = new(materialBasicCount_);

    public bool IsExistMaterialHeroList(long heroId) => MaterialRegistList.Contains(heroId);
    public bool DeleteMaterialHeroList(long heroId) => MaterialRegistList.Remove(heroId);
    public int MaterialHeroListCount() => MaterialRegistList.Count;
    public void ClearMaterialHeroList() => MaterialRegistList.Clear();

    /// <summary>Whether a rare hero is among the chosen.</summary>
    public bool CheckMaterialHeroTier() => MaterialRegistList.Exists(id => GetHero(id)?.Tier > HighestCommonTier);

    /// <summary>Who would be missed among the chosen, by name, the strongest first.</summary>
    public IEnumerable<string> StrongMaterials => MaterialRegistList.Select(GetHero).OfType<Objects.Hero>()
        .Where(static hero => hero.IsHeroType()
            && (hero is { Tier: > HighestCommonTier } or { Upgrade: > 0 } or { Rank: > 0 } || hero.IsMaxEvolve() || hero.GetEquiped()))
        .OrderByDescending(static hero => hero.GetBattlePoint()).Select(static hero => hero.GetName());

    /// <summary>Sorting goes by tier, then by stars.</summary>
    public bool AddMaterialHeroList(long heroId, bool isUseSorting, bool isDecsending)
    {
        if (IsExistMaterialHeroList(heroId)) return false;
        MaterialRegistList.Add(heroId);
        if (!isUseSorting) return true;
        int sign = isDecsending ? -1 : 1;
        long[] sorted = [.. MaterialRegistList.OrderBy(id => sign * GetHero(id)?.Tier).ThenBy(id => sign * GetHero(id)?.Evolve)];
        MaterialRegistList.Clear();
        MaterialRegistList.AddRange(sorted);
        return true;
    }

    public void RequestHeroExpUp(long heroId, List<long> materials, Action<HeroExpResp>? callback) =>
        CheckConnectionCoroutine.Start(ProtocolLobby.HeroExpUp, heroId, materials.ToList(), callback);

    public void RequestHeroRankup(long heroId, List<long> materials, Action<HeroRankUpResp>? callback) =>
        CheckConnectionCoroutine.Start(ProtocolLobby.HeroRankUp, heroId, materials.ToList(), callback);

    public void RequestHeroEvolveUp(long heroId, Action<bool>? callback) =>
        CheckConnectionCoroutine.Start(ProtocolLobby.HeroEvolve, heroId, callback);
    public void RequestHeroUpgrade(long heroId, Action? callback) =>
        CheckConnectionCoroutine.Start(ProtocolLobby.HeroUpgrade, heroId, callback);
    public void RequestHeroLimitTranscend(RequestLimitTranscendInfo info) =>
        CheckConnectionCoroutine.Start(ProtocolLobby.HeroLimitTranscend, info);

    public void RequestHeroAwake(RequestHeroAwakeInfo info)
    {
        if (Heroes.ContainsKey(info.heroId)) CheckConnectionCoroutine.Start(ProtocolLobby.HeroAwake, info);
    }

    public void RequestHeroCombine(short combineType, long heroId1, long heroId2)
    {
        if (Heroes.ContainsKey(heroId1) && Heroes.ContainsKey(heroId2))
            CheckConnectionCoroutine.Start(ProtocolLobby.RequestHeroCombine, combineType, heroId1, heroId2);
    }

    /// <summary>The callback gets the answer whatever it says, or none when none came, and has to apply it.</summary>
    public void RequestDisassembleHero(List<long> heroIds, Action<HeroDisassemblyResp?> callback) =>
        CheckConnectionCoroutine.Start(ProtocolLobby.HeroDisassemble, heroIds.ToList(), callback);

    public void RequestSkillUpgrade(long heroId, int skillIndex, int skillLevel, Action? callback) =>
        ClientCoroutine.Start(
            ProtocolLobby.OnHeroSkillUpReq,
            new Objects.SkillLevelUpData
            {
                SkillIndex = skillIndex,
                HeroId = heroId,
                Level = skillLevel,
            },
            callback
        );

    public void RequestLockHero(long heroId, bool isLock, Action? callback)
    {
        if (GetHero(heroId) is { } hero && hero.Lock != isLock)
            CheckConnectionCoroutine.Start(ProtocolLobby.HeroLock, heroId, isLock, callback);
    }

    public void OnLockHero(long heroId, bool isLock) => GetHero(heroId)?.OnLock(isLock);

    /// <summary>The callback runs only when the seal is gone.</summary>
    public void RequestHeroUnSeal(long heroId, Action? callback)
    {
        if (Heroes.ContainsKey(heroId)) CheckConnectionCoroutine.Start(ProtocolLobby.RequestHeroUnSeal, heroId, callback);
    }

    public void ResponseHeroUnSeal(long heroId) => GetHero(heroId)?.OnUnSeal();

    private void OnLevelupItemEvent(IMessenger message)
    {
        if (message is LevelupItemEvent { EventType: LevelupItemEventType.HeroLevelupItem_Use } use)
            GetHero(use.HeroId)?.GainDummyExp(use.LevelupItem, use.Count);
    }
}
