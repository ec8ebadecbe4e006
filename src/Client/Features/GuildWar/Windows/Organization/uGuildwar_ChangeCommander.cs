/*
 * Lists the guild's leading members and lets the master hand the command of the war to one of
 * them. Init fills the list from the guild record, and each slot shows either the signs of command
 * or a button to appoint. The button checks the waiting time and the master's right before it
 * asks; Appoint then checks for long absence and sends the change. The answer closes the popup.
 */
using Host;
using Qel.Logics;
using Qel.Shared;
using static Kit;

/// <summary>The master gives the command to a vice master, or takes it back.</summary>
[Template("uis/kor/lobby/lobby_guildwarchangecommanderpopup"), Window(eUIType.lobby_guildwarChangeCommanderPopup)]
public partial class uGuildwar_ChangeCommander : WarPopup, ILook
{
    [Ui] private uGuildwar_ChangeCommandersList list_;

    Box ILook.Look() =>
        Popup(
            WarLooks.Leaders,
            PopupSize.Medium,
            Title("title"),
            OnClose,
            Widget(out list_).Height(326),
            Paragraph("about").Tint(Theme.Muted)
        );

    public void Init() => list_.Init();
}

public class uGuildwar_ChangeCommandersList : WarList<uGuildWar_CommanderSlot, GuildUserRecord>
{
    public uGuildwar_ChangeCommandersList() => scroll_.FirstIsHigher = uGuildWar_CommanderSlot.FirstIsHigher;

    /// <summary>
    /// Classes are compared by number, so ViceMaster and all values below it pass. Without a guild
    /// record the list is empty.
    /// </summary>
    public void Init() => Show(Guild.instance.MyGuildRecord?.UserList?.Where(static member => member.Class <= GuildType.ViceMaster) ?? []);

    protected override void Fill(uGuildWar_CommanderSlot slot, GuildUserRecord row, int index) => slot.Init(row, isFirst: index == 0);
}

[Template("uis/kor/lobby/guildwar_commanderslot")]
public class uGuildWar_CommanderSlot : QelUIScenelet, ILook
{
    private const int TooSoonText = 11414, QuestionText = 11411, AbsentText = 11459, DoneText = 11412;
    private const int minOnlineDay = 3;

    /// <summary>Of the first: how much higher his line is, and how much larger he stands in it.</summary>
    public const float FirstIsHigher = 40;
    /// <summary>
    /// The first figure grows in step with its line: 1 + 40 / 86 is about 1.47.
    /// </summary>
    private const float LineHeight = 86, FigureWidth = 116, FirstFigure = 1 + FirstIsHigher / LineHeight;

    [Ui] private QelText lv_, name_, battlePower_;
    [Ui] private SceneObject leaderIcon_, offImg_, appoint;
    [Ui] private LineFigure figure_;
    private GuildUserRecord member = new();

    Box ILook.Look() =>
        Parchment.Line(
                Column(Value(out name_), Note(out lv_)).Tight().Left().Grow(),
                Picture("sword", 24),
                Value(out battlePower_).Width(120),
                Row(
                        Picture("crown", 36).As(out leaderIcon_),
                        Tag(Label("commands")).As(out offImg_),
                        Button(OnClickCommitGeneral).As(out appoint)
                    )
                    .Right()
                    .Width(200)
            )
            .WithFigure(out figure_, LineHeight, FigureWidth);

    /// <summary>
    /// Whoever is online is never absent. Offline, exactly 72 hours still pass and anything longer
    /// counts; now has to be on the same clock as LastLogoffTime.
    /// </summary>
    public static bool IsLongAbsent(GuildUserRecord member, DateTime now) =>
        !member.IsOnline && now - member.LastLogoffTime > TimeSpan.FromDays(minOnlineDay);

    public void Init(GuildUserRecord info, bool isFirst)
    {
        member = info;
        name_.text = info.Name.AsPlain();
        lv_.text = DuelTexts.Level(info.Level);
        battlePower_.text = Utill.GetNumericString(info.BattlePoint);
        // Set in both cases, so a slot that was first before gets its normal size back.
        battlePower_.FontSize = (float)(isFirst ? Letters.Title : Letters.Large);
        figure_.Show(info.Image, isFirst ? FirstFigure : 1);
        bool commands = GuildWar.IsAuthorityUser(info.UserId);
        leaderIcon_.SetActive(commands);
        offImg_.SetActive(commands);
        appoint.SetActive(!commands);
    }

    public void OnClickCommitGeneral()
    {
        // The slot may show somebody else by the time the question is answered, so the member is
        // held here.
        var chosen = member;
        // The waiting time comes first, so during it even a member who isn't the master reads that
        // note.
        if (GuildWar.instance.IsAuthorityChangeTime) Dialog.Note(TooSoonText);
        else if (Guild.instance.MyGuildRecord?.MasterUserId != Qel.Logics.User.MyId) Dialog.Note(WarTexts.MasterOnlyText);
        else Dialog.Ask(QuestionText, () => Appoint(chosen));
    }

    private static void Appoint(GuildUserRecord chosen)
    {
        // Judged after the consent, by the time at that moment.
        if (IsLongAbsent(chosen, Qel.Helpers.TimeHelper.GetUtcNow())) Dialog.Note(AbsentText);
        else GuildWar.ChangeAuthority(chosen.UserId, static changed =>
        {
            // Closes on refusal too; the flag and the note are for success only.
            UIManager.CloseUI(eUIType.lobby_guildwarChangeCommanderPopup);
            if (!changed) return;
            // Set here so that the next attempt is turned down at once.
            GuildWar.instance.IsAuthorityChangeTime = true;
            Dialog.Note(DoneText);
        });
    }
}
