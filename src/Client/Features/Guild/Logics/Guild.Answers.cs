/*
 * Takes in what the server says about the player's guild and writes it through the logic's
 * properties into the repository. Answers come in through the Resp methods, while OnGuildOutNoti
 * handles a push that can arrive on any screen. Leaving, expulsion and an answer that names
 * another guild all go through ClearGuildData, so new guild data has to be emptied there too.
 */
using Host;
using Qel.Events.Guild;
using Qel.Shared;
using QelNotify.Lobby;

namespace Qel.Logics;

public partial class Guild
{
    private const int ExpelledText = 60130001;

    public void RespMyGuildInfo(GuildIGetInfoResp resp)
    {
        // Who has missed the news of his expulsion learns it only here.
        if (MyGuildRecord is { } former && former.GuildId != resp.Guild?.GuildId) ClearGuildData();
        // Must be set before the skills below, because Skill.Set works out the lock from the level
        // of MyGuildRecord.
        MyGuildRecord = resp.Guild;
        // Reads up to the first null entry and ignores whatever follows it.
        foreach (var skill in (resp.Guild?.GuildSkill ?? []).TakeWhile(static skill => skill is not null))
        {
            if (Repository.GuildSkills.TryGetValue(skill.Id, out var known)) known.Set(skill);
            else QelDebug.LogError($"not match guild skill index - receive skill index : {skill.Id}");
        }
        (MyGuildDetail, MyGuildRank) = (resp.UserDetail, resp.Guild is null ? Objects.Guild.NoRank : resp.Rank);
        PlayLog.SetGuild(resp.Guild is not null);
        GuildEvent.OnRefreshUI();
    }

    public void RespGuildOut()
    {
        ClearGuildData();
        LeaveChat();
        PlayLog.SetGuild(false);
    }

    public void RespGuildRanking(GuildRankingResp resp) => Repository.GuildRankingList = [.. (resp.Guilds ?? []).Select((brief, place) =>
    {
        var guild = Objects.Guild.Pop();
        // RankList runs parallel to Guilds; a place that it lacks gets rank 0, which Set accepts
        // as a rank.
        guild.Set(brief, resp.RankList?.ElementAtOrDefault(place) ?? 0);
        return guild;
    })];

    /// <summary>
    /// Leaves out the guild to which the player has already applied. Without an application the
    /// compared id is null, which differs from every id, so the whole list stays.
    /// </summary>
    public void RespGuildSuggestion(GuildSuggestionResp resp, Action<List<Objects.Guild>>? callback) =>
        callback?.Invoke(
            Objects.Guild.ConvertGuildList(resp.GuildList?.FindAll(brief => brief.GuildId != JoinWaitingGuildRecord?.Info?.GuildId)) ?? []
        );

    public void RespGuildSkillLevelUp(GuildSkillLevelUpResp resp)
    {
        if (MyGuildRecord is not { } guild || resp.Skill is not { } raised || !Repository.GuildSkills.TryGetValue(raised.Id, out var skill))
            return;
        // A missing list gives null and a skill that isn't held gives -1; both fail the pattern
        // and leave the record alone.
        if (guild.GuildSkill?.FindIndex(held => held?.Id == raised.Id) is >= 0 and int place) guild.GuildSkill[place] = raised;
        skill.Set(raised);
        guild.GuildGold -= resp.Cost;
        GuildEvent.OnSkillLevelUp(skill);
    }

    /// <summary>The player was expelled: he leaves whatever screen needs a guild.</summary>
    public void OnGuildOutNoti(GuildOutNoti push)
    {
        if (push.UserId != User.MyId) return;
        PlayLog.SetGuild(false);
        User.instance.ChangeResource(eResrouceType.GuildDonateGold, -User.instance.GuildDonateGold, true);
        User.instance.ChangeResource(eResrouceType.GuildDonateItem, -User.instance.GuildDonateItem, true);
        LeaveChat();
        // Read before the broadcasts, since a listener may change the view.
        var view = Helpers.ContentHelper.CurrentView;
        GuildExpels.TempInstance.BroadCast();
        // The entry and formation views also serve other dungeons, so there the dungeon type
        // decides; && binds tighter than ||, so the raid's own view needs no such test.
        bool inRaid =
            view == eMainViewType.GuildRaidView
            || view is eMainViewType.BattleEntryView or eMainViewType.FormationView
                && Dungeon.instance.BattleDungeonType == DungeonType.Guild_Raid;
        bool inWar =
            view is eMainViewType.GuildWarView or eMainViewType.GuildWarFieldView
            || view is eMainViewType.BattleEntryView or eMainViewType.FormationView
                && Dungeon.instance.BattleDungeonType == DungeonType.GuildWar;
        Dialog.Note(string.Format(ExpelledText.zorSystemString(), push.GuildName.AsPlain()));
        // Comes before ClearGuildData, which calls Forget on the raid logic.
        if (inRaid) LeaveRaid();
        ClearGuildData();
        GuildDataCleared.TempInstance.BroadCast();
        if (inWar) GuildBattleClosed.TempInstance.BroadCast();
    }

    private static void LeaveChat() => Halvex.Coroutine.Start(ProtocolLobby.RequestChattingUnsubscribe, ChannelType.GuildChattingRoom);

    private static void LeaveRaid()
    {
        QelNotify.GuildKick.TempInstance.BroadCast();
        GuildRaid.instance.StopAutoReady();
        GuildRaid.instance.WithoutParty(static () => GuildBattleClosed.TempInstance.BroadCast());
    }

    /// <summary>
    /// Rebuilds the skills as new objects, locked and at level 0; a Skill kept from before the call
    /// no longer follows the guild.
    /// </summary>
    private void ClearGuildData()
    {
        (MyGuildRecord, WaitingUserList) = (null, null);
        MyGuildDetail = null;
        MyGuildRank = Objects.Guild.NoRank;
        guildSubcribeMemberCount_ = 0;
        InitGuildSkills();
        GuildWar.CleanUp();
        GuildRaid.instance.Forget();
    }
}
