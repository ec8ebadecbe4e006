using Qel.Events.Hero;
using Qel.Events.Item;
using Qel.Shared;
using QelMessenger;
using QelNotify;
using QelNotify.Battle;
using QelNotify.Lobby;
using QelNotify.Login;

namespace Client.Tests.Core;

public class MessageTests : ClientWorld
{
    private readonly List<object?> heard = [];

    private void Hear<T>(Func<T, object?> part) where T : Messenger<T>, new() => Messenger<T>.Regist(m => heard.Add(part((T)m)));

    [Fact]
    public void Values_that_a_message_does_not_reset_reach_the_next_handlers_too()
    {
        Hear<EquipmentNotify>(m => (m.Notify, m.Serial, m.IsShowSimplePopup));
        EquipmentNotify.OnSelectMaterialSlot(7, false);
        EquipmentNotify.OnRegistMaterialSlot(8);
        Hear<BattleEntry>(m => (m.Notify, m.CasterID, m.TargetID));
        BattleEntry.OnChangedPartyMember(1, 2);
        BattleEntry.OnBack();
        Hear<CrowdControl>(m => (m.Flag, m.Rate, m.DurationTime));
        CrowdControl.OnCrowdControl(1, 3);
        CrowdControl.OffCrowdControl(1);
        Assert.Equal(
        [
            (EquipmentNotify.eNotify.SelectMaterialSlot, 7L, false), (EquipmentNotify.eNotify.RegistMaterialSlot, 8L, false),
            (BattleEntry.eNotify.ChangedPartyMember, 1L, 2L), (BattleEntry.eNotify.Back, 1L, 2L),
            (CrowdControl.UpdateFlag.On, 1f, 3f), (CrowdControl.UpdateFlag.Off, 1f, 3f),
        ], heard);
    }

    [Fact]
    public void Messages_that_begin_clean_forget_the_last_announcement()
    {
        Hear<GuildWarOrganizationSelect>(m => (m.isLeader, m.position));
        GuildWarOrganizationSelect.OnSelectLeaders(2, 5);
        GuildWarOrganizationSelect.OnSelectUser(5);
        Hear<GuildWarRewardTabEvent>(m => (m.contentType, m.rewardType));
        GuildWarRewardTabEvent.OnChangeType(PvPContentsType.CompetitionPVP, PvPRewardTimeType.Weekly);
        Assert.Equal([(true, 2), (false, 0), (PvPContentsType.GuildWar, PvPRewardTimeType.Weekly)], heard);
    }

    [Fact]
    public void A_summon_step_is_an_object_of_its_own_and_its_result_stays_until_it_was_processed()
    {
        Hear<GachaNotify>(m => m);
        GachaNotify.BroadCast(GachaNotify.eNotify.OpenCard);
        GachaNotify.BroadCast(GachaNotify.eNotify.End, 5);
        Assert.Equal([GachaNotify.eNotify.OpenCard, GachaNotify.eNotify.End], heard.Select(m => (object)((GachaNotify)m!).Notify));

        var answer = new TreasurePurchaseResp();
        Drawing_TreasureResp.OnReceive(3, answer);
        Assert.Same(answer, Drawing_TreasureResp.TempInstance.Resp);
        Drawing_TreasureResp.OnPostProcess(3, answer);
        Assert.Equal((-1, null), (Drawing_TreasureResp.TempInstance.TableIndex, Drawing_TreasureResp.TempInstance.Resp));
    }

    [Fact]
    public void What_the_data_means_depends_on_the_kind()
    {
        Hear<HeroEvent>(m => m.SkillIndex);
        HeroEvent.OnSkillUpHero(1, 4);
        HeroEvent.OnLockHero(1, true);
        Hear<ItemEvent>(m => (m.EquipItem, m.ItemIndex, m.IsLock));
        ItemEvent.OnLockEquipItem((1L << 32) + 9, true);
        ItemEvent.OnAddItem(12);
        Assert.Equal([4, -1, ((1L << 32) + 9, 9, true), (12L, 12, false)], heard);
    }

    [Fact]
    public void Progress_of_bundles_that_nobody_waits_for_is_not_told()
    {
        Hear<Patch_Progress>(m => m.currentCount);
        Patch_Progress.TempInstance.SendType1(eProcess.processing, 1, 2, 3, 4, 0.5f, 0.5f, eBundleGroup.StepZero);
        Patch_Progress.TempInstance.SendType1(eProcess.processing, 1, 2, 3, 4, 0.5f, 0.5f, eBundleGroup.StepOne);
        Assert.Equal([1], heard);
        Assert.Equal(eBundleGroup.None, Patch_Progress.TempInstance.group);
    }
}
