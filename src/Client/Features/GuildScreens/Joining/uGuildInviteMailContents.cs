using Host;
using Qel.Logics;
using Qel.Shared;
using QelNotify;
using static Kit;

/// <summary>The guild that invites, inside the question of its mail.</summary>
[Template("uis/kor/lobby/guildpopup_joincontents")]
public class uGuildInviteMailContents : QelScenelet, ILook
{
    private const int InvitesText = 4184, AcceptText = 60060024, DeclineText = 4166, MembersText = 2011;

    [Ui] private QelText guildName_, guildLevel_, guildIntroduction_, guildCount_;
    [Ui] private Transform emblemTransform_;
    private uGuildEmblem? emblem_;

    Box ILook.Look() => Row(
        GuildLooks.Emblem(out emblemTransform_, 140),
        Column(Row(Heading(out guildName_).Grow(), IconButton("close", OnClose)), Row(Note(out guildLevel_), Note(out guildCount_)).Loose(),
            Paragraph(out guildIntroduction_).Top().Grow()).Tight()).Width(560).Height(180);

    public static void Ask(GuildBrief guild)
    {
        string title = string.Format(InvitesText.zorSystemString(), guild.Name.AsPlain());
        var question = uPopupCommon.MakeDefaultPopupdata<uGuildInviteMailContents>(
            PopupType.ContentsTitleConfirm,
            AcceptText.zorSystemString(),
            DeclineText.zorSystemString()
        )!;
        (question.title_, question.canWait_) = (title, true);
        question.contentsCallback_ = contents => contents.Init(guild);
        question.confirmCallback_ = accepted =>
        {
            if (accepted) Guild.instance.RequestJoinGuildApply(guild, Done);
            else Guild.instance.RequestJoinGuildCancel(guild.GuildId, GuildRules.Invitation, Done);
        };
        uPopupCommon.OpenUI(question);

        void Done()
        {
            Qel.Logics.User.instance.RemoveGuildInviteMail(guild.GuildId);
            RefreshMailUI.TempInstance.BroadCast();
        }
    }

    public void Init(GuildBrief guild)
    {
        uGuildEmblem.Show(ref emblem_, emblemTransform_, guild.Image);
        (guildName_.text, guildIntroduction_.text) = (guild.Name.AsPlain(), guild.Notice.AsPlain());
        guildLevel_.SetSystemString(Texts.LevelOrHigher, guild.JoinLv);
        guildCount_.SetSystemString(MembersText, guild.UserCnt);
    }

    /// <summary>Leaves the invitation unanswered.</summary>
    public void OnClose() => uPopupCommon.ClosePopupUI();
}
