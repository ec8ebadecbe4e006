using Qel.Events.Hero;
using Qel.Objects;
using Qel.Shared;
using QelNotify.Lobby;

namespace Qel.Logics;

/// <remarks>Potential skills are learned and raised one by one, and count once they are registered in one of six slots.</remarks>
public partial class Hero
{
    private static readonly TableIndex<
        HeroPotentialityEffectTable,
        Dictionary<SlotType, List<HeroPotentialityEffectTable>>
    > heroPotentialTables_ = HeroPotentialityEffectTable.table_.Index(static rows => rows.Lists(static row => row.eSlotType));

    public Dictionary<SlotType, List<HeroPotentialityEffectTable>> HeroPotentialTables => heroPotentialTables_.Value;

    public List<HeroPotentialityEffectTable> GetHeroPotentialTableListOfSlotType(SlotType type) =>
        [.. HeroPotentialTables.GetValueOrDefault(type) ?? []];
    public HeroPotentialityEffectTable? GetHeroPotentialTableOfSkillIndex(int skillIndex) =>
        Skill.instance.GetHeroPotentialTable(skillIndex);

    public int GetPotentialSlotRegistIndex(long heroId, int slotIndex) =>
        GetPotentialRegistList(heroId).ElementAtOrDefault(slotIndex)?.Id ?? 0;

    /// <summary>One entry for each slot.</summary>
    public List<ISkill?> GetPotentialRegistList(long heroId)
    {
        var hero = GetHero(heroId);
        if (hero is null) QelDebug.LogError($"hero is null! heroId : {heroId}");
        return
        [
            .. Enumerable.Range(0, GameConsts.MaxPotentialitySlots).Select(slot => hero?.Skills.Potentiality?.ElementAtOrDefault(slot)),
        ];
    }

    public bool IsRegistSkill(long heroId, int tableIndex) => SkillOfRow(GetHero(heroId)?.Skills.Potentiality, tableIndex) is not null;

    public bool IsRegistCurrentSlot(long heroId, int tableIndex, int slotIndex) =>
        SkillOfRow([GetHero(heroId)?.Skills.Potentiality?.ElementAtOrDefault(slotIndex)], tableIndex) is not null;

    public bool IsGetPotentialSkill(long heroId, int tableIndex) => SkillOfRow(GetHero(heroId)?.PotentialityAll, tableIndex) is not null;
    public int GetPotentialSkillLevel(long heroId, int tableIndex) => SkillOfRow(GetHero(heroId)?.PotentialityAll, tableIndex)?.Level ?? 1;

    private static Objects.Skill? SkillOfRow(IReadOnlyList<ISkill?>? skills, int tableIndex) =>
        HeroPotentialityEffectTable.table_.FindData(tableIndex) is { } row ? Objects.Skills.FindIn(skills, row.Effect) : null;

    public void RequestHeroPotentialityChange(SkillLevelUpData data, bool isChange)
    {
        if (Heroes.ContainsKey(data.HeroId)) ClientCoroutine.Start(ProtocolLobby.RequestHeroPotentialityChange, data, isChange);
    }

    public void RequestHeroPotentialitySkillUp(SkillLevelUpData data, bool isGetSkill)
    {
        if (Heroes.ContainsKey(data.HeroId)) ClientCoroutine.Start(ProtocolLobby.RequestHeroPotentialitySkillUp, data, isGetSkill);
    }

    public void RequestHeroPotentialityReset(long heroId, int skillId)
    {
        if (Heroes.ContainsKey(heroId)) ClientCoroutine.Start(ProtocolLobby.RequestHeroPotentialityReset, heroId, skillId);
    }

    /// <summary>The answer counts slots from 1.</summary>
    public void ResponseHeroPotentialityChange(HeroPotentialityChangeResp resp, bool isChange)
    {
        if (GetHero(resp.HeroId) is not { } hero) return;
        int before = (int)hero.GetBattlePoint();
        hero.OnRegistPotentiality(resp.SlotId - 1, resp.SkillId);
        hero.CalcHeroStatus();
        int after = (int)hero.GetBattlePoint();
        BattlePowerChanged.Tell(before, after);
        Pay(ItemHelper.GetResourceType(Utill.GetGlobalTableValue(eGlobalTableKey.HeroPotentiality_Change_Cost_Item)), resp.Cost);
        HeroPotentialEvent.OnRegistSkill(hero.HeroId, resp.SlotId, isChange, before != after);
    }

    public void ResponseHeroPotentialitySkillUp(HeroSkillUpResp resp, bool isGetSkill)
    {
        if (GetHero(resp.HeroId) is not { } hero || resp.Skills?.Find(static skill => skill is { Id: not 0 }) is not { } skill) return;
        int before = (int)hero.GetBattlePoint();
        if (isGetSkill) hero.OnGetPotentiality(skill.Id);
        else SetPotentialLevel(hero, skill.Id, skill.Level);
        Pay(eResrouceType.Gold, resp.Cost);
        if (HeroRules.GrowthRow(GrowthType.HeroPotentialityEffetEnhance, BattleType.None, isGetSkill ? 0 : skill.Level - 1) is { } price)
        {
            Item.instance.RemoveItem(price.ItemIndex2, price.ItemCount2);
            Item.instance.RemoveItem(price.ItemIndex3, price.ItemCount3);
        }
        if (GetHeroPotentialTableOfSkillIndex(skill.Id) is not { } row) return;
        if (isGetSkill) HeroPotentialEvent.OnGetSkill(hero.HeroId, row.Index);
        else HeroPotentialEvent.OnSkillLevelUp(hero.HeroId, row.Index);
        PotentialGrown.Tell(hero.HeroId, row.Index, isGetSkill, before, (int)hero.GetBattlePoint());
    }

    public void ResponseHeroPotentialityReset(HeroPotentialityResetResp resp)
    {
        if (GetHero(resp.HeroId) is not { } hero) return;
        SetPotentialLevel(hero, resp.SkillId, resp.SkillLevel);
        Pay(eResrouceType.Dia, resp.Cost);
        ItemHelper.ProcessRewards(resp.Rewards, true);
        if (GetHeroPotentialTableOfSkillIndex(resp.SkillId) is { } row) HeroPotentialEvent.OnResetSkill(hero.HeroId, row.Index);
    }

    private static void SetPotentialLevel(Objects.Hero hero, int skillId, int level)
    {
        hero.OnLevelUpPotentiality(skillId, level);
        hero.CalcHeroStatus();
    }

    private static void Pay(eResrouceType resource, int cost)
    {
        if (cost > 0) User.instance.ChangeResource(resource, -cost, true);
    }
}
