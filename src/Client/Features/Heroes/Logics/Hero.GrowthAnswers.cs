using Qel.Events.Hero;
using Qel.Helpers;
using Qel.Shared;
using QelNotify;
using QelNotify.Lobby;

namespace Qel.Logics;

/// <remarks>The server doesn't say what a step has cost: the client pays the same design row.</remarks>
public partial class Hero
{
    public void ResponseHeroExpUp(HeroExpResp resp)
    {
        resp.Materials?.ForEach(DeleteHero);
        if (GetHero(resp.HeroId) is { } hero)
        {
            var (level, exp) = (hero.Level, hero.Exp);
            hero.SetLevel(resp.Level);
            hero.SetExp(resp.Exp);
            hero.CalcHeroStatus();
            if (level < resp.Level) HeroEvent.OnLevelUpHero(hero.HeroId);
            else if (exp < resp.Exp) HeroEvent.OnExpUpHero(hero.HeroId);
        }
        Pay(eResrouceType.Gold, resp.UseGold);
    }

    public void OnRankUpHero(long heroId, bool isSuccess, int enchantBonus, int cubeEnchantBonus)
    {
        if (GetHero(heroId) is not { } hero) return;
        Item.instance.ProcessCostTable(HeroRules.GrowthRow(GrowthType.RankUp, hero.BattleType, hero.Rank));
        if (isSuccess) hero.OnRankUp();
        else
        {
            hero.OnEnchantBonus(enchantBonus);
            hero.OnCubeEnchantBonus(cubeEnchantBonus);
        }
    }

    public void OnEvolveHero(Shared.Hero? newSharedHero)
    {
        if (newSharedHero is null || GetHero(newSharedHero.HeroId) is not { } hero) return;
        Item.instance.ProcessCostTable(HeroRules.GrowthRow(GrowthType.Evolution, hero.BattleType, hero.Evolve));
        hero.OnEvolve(newSharedHero);
        HeroDetailInforefresh.TempInstance.isInit = false;
        HeroDetailInforefresh.TempInstance.BroadCast();
    }

    public void OnUpgradeHero(long heroId, int upgrade, int bonusCount, GrowthType growthType)
    {
        if (GetHero(heroId) is not { } hero) return;
        if (growthType == GrowthType.BeyondLevel) Item.instance.ProcessCostTable(HeroRules.GrowthRow(growthType, hero.Upgrade));
        if (growthType == GrowthType.LimitBeyondLevel)
            Item.instance.ProcessCostTable(HeroRules.GrowthRow(growthType, GrowthRules.LimitStep(hero.Upgrade)));
        hero.OnUpgrade(upgrade);
        hero.OnLimitTranscendBonus(bonusCount);
    }

    public void ResponseHeroAwake(HeroAwakeResp resp, UnitGrowthTable? cost, RequestHeroAwakeInfo requestInfo)
    {
        Item.instance.ProcessCostTable(cost);
        if (requestInfo.twinId > 0) DeleteHero(requestInfo.twinId);
        if (resp.NewHero is { } record && GetHero(record.HeroId) is { } hero)
        {
            hero.OnAwake(record);
            Sort(hero);
            if (resp.PrivateEquip is { } keepsake) TakeKeepsake(hero, keepsake);
        }
        ClearMaterialHeroList();
        HeroAwakened.Tell(requestInfo.heroId, requestInfo.hideCallback, requestInfo.callback);
    }

    /// <summary>It comes into the bag; the one that he wore is gone.</summary>
    private static void TakeKeepsake(Objects.Hero hero, EquipItem keepsake)
    {
        if (!Item.instance.AddEquipItem(keepsake, true, false)) return;
        var slot = ItemTable.GetData(keepsake.Id).eSubType;
        hero.UnequipItem(slot);
        HeroEvent.OnUnequipItem(hero.HeroId, slot);
    }

    public void ResponseHeroCombine(UnitGrowthTable? cost, long deleteHero1, long deleteHero2, HeroCombineResp resp)
    {
        ItemHelper.ProcessRewards(resp.Rewards, true);
        Item.instance.ProcessCostTable(cost);
        DeleteHero(deleteHero1);
        DeleteHero(deleteHero2);
        if (resp.Rewards?.HeroRewards is not [{ Id: > 0 } made, ..]) return;
        var gain = resp.Rewards.Items?.Find(static item => item.Id == ItemCode.HeroPotential);
        var result = HeroInfosCombineResult.TempInstance;
        (result.heroId, result.gainItemId_, result.gainItemCount_) = (made.Id, gain?.Id ?? 0, gain?.Count ?? 0);
        result.BroadCast();
    }

    /// <summary>A refusal may list heroes that the server doesn't know any more.</summary>
    public void ResponseDisassembleHero(HeroDisassemblyResp resp)
    {
        if (resp.ResultList is not { Count: > 0 } results || !resp.Result && resp.ResultCode != ResultCode.InvalidParameter) return;
        foreach (var result in results) DeleteHero(result.HeroId);
        if (resp.Result) ItemHelper.ProcessRewards(resp.Rewards, true);
    }

    public void OnSkillUpgrade(long heroId, Shared.Skill? newSkill)
    {
        if (GetHero(heroId) is not { } hero) return;
        if (newSkill is null)
        {
            QelDebug.LogError($"OnSkillUpgrade - new skill is null (hero id: {heroId})");
            return;
        }
        hero.GetSkillOfSkillId(newSkill.Id)?.Level = newSkill.Level;
        int before = (int)hero.GetBattlePoint();
        hero.CalcHeroStatus();
        BattlePowerChanged.Tell(before, (int)hero.GetBattlePoint());
    }

    public void OnSkillUpUpdateCost(HeroSkillUpResp resp)
    {
        Pay(eResrouceType.Gold, resp.Cost);
        foreach (var stones in Item.instance.GetItemListByItemSubType(ItemSubType.SkillStone).ToArray())
            if (stones.Count > 0) Item.instance.RemoveItem(stones.ItemTable!.Index, resp.ResItems);
    }
}
