/*
 * Draws two tiles of the guild's home and decides whether each is open. CheckContentOpen works
 * from the table row and stores the result in isOpen_, which the war tile's click handler reads
 * later. The war tile listens for time events while it is open, to keep the phase time current,
 * and on entry it fetches the defence parties before the view changes.
 */
using Host;
using Qel.Helpers;
using Qel.Logics;
using static Kit;
using TimeEvent = QelNotify.TimeEvent;

/// <summary>The way from the guild's home into its war, with the time until the war's next phase.</summary>
public class uGuildContent_War : uTownContent, ILook
{
    private const int WarRow = 1030;

    [Ui] private SceneObject closeObj_, openObj_;
    [Ui] private QelText remainTime_;
    [Ui] private uNotification rewards_;

    public uGuildContent_War() => contentTableID_ = WarRow;

    Box ILook.Look() => GuildLooks.ContentTile("meadow_ramparts/m_lancer_fire_208", Picture(out icon_!, size: 30), Heading(out text_!),
        Column(Paragraph(out desc_!), Label(out remainTime_).Tint(Theme.Gold).As(out openObj_)).Tight(),
        Column(GuildLooks.Band(Picture(out lockIcon_!, "lock", 22), Label(out lockDesc_!))).As(out closeObj_), OnClick_EnterWar)
        .Over(Widget(out rewards_), Alignment.UpperRight, inset: 6);

    public override void CheckContentOpen()
    {
        // The base call comes first, since the table row is taken as present right after it.
        base.CheckContentOpen();
        var row = townContentsTable_!;
        // The two conditions are kept apart because the lock text depends on which one fails.
        bool entered = ContentHelper.CheckContentsEntrance(row.NeedDungeon, false), allowed = ContentHelper.IsOpenContents(row, false);
        isOpen_ = entered && allowed && row.OpenFlag;
        openObj_.SetActive(isOpen_);
        closeObj_.SetActive(!isOpen_);
        lockIcon_!.SceneObject.SetActive(!isOpen_);
        lockDesc_!.SceneObject.SetActive(!isOpen_);
        // A row that is switched off outranks the other reasons. If it is on and the entrance
        // check fails, neither branch writes, and the lock text stays as it was.
        if (!row.OpenFlag) lockDesc_.SetSystemString(TownWays.NotYet);
        else if (entered && !allowed) lockDesc_.SetSystemString(Texts.OpensAtGuildLevel, ContentHelper.GetNeedGuildLevel(row));
        // The time runs only on an open tile; a closed one stops listening.
        if (isOpen_) Listen<TimeEvent>(OnTimeEvent);
        else ListenNoMore();
        rewards_.SetCheckData(eNotificationType.GuildWar_ExistReward);
        RefreshTimeText();
    }

    public void RefreshTimeText() => remainTime_.text = WarTexts.PhaseLeft();

    public void OnClick_EnterWar()
    {
        if (townContentsTable_ is not { } row || !TownWays.IsOffered(row)) return;
        // isOpen_ dates from the last CheckContentOpen. For a closed tile the needed stage is told
        // before the guild's size, so the player hears of the guild only when his own progress is
        // enough.
        if (isOpen_) Enter(row);
        else if (!ContentHelper.CheckContentsEntrance(row.NeedDungeon, false)) TownWays.TellNeededStage(row);
        else Dialog.Note(Texts.GuildTooSmall);
    }

    protected override void OnDisabled() => ListenNoMore();

    private static void Enter(TownContentsTable row)
    {
        if (!TownWays.IsSwitchedOn(row)) return;
        if (GuildWar.WarState == 0 || GuildWar.WarState == Qel.Shared.GuildWarStatusType.Battle && GuildWar.GetLeftTime(true).Seconds <= 0)
        {
            Dialog.Note(Texts.WarNotBegun);
            return;
        }
        // The view changes only in the callback, after the war dungeon has been made ready, so the
        // war view does not open ahead of either.
        GuildWar.GetAllDefenceParties(static _ =>
        {
            Dungeon.instance.SetDungeonReady(DungeonTable.GetData(GlobalVariable.guildWarDungeonIndex), false);
            Qel.Scene.SceneManager.instance!.ChangeView(eMainViewType.GuildWarView);
        });
    }

    private void OnTimeEvent(TimeEvent tick)
    {
        // Ticks of other intervals are ignored.
        if (tick.interval == 1) RefreshTimeText();
    }
}

/// <summary>The tile of the guilds' territories, which the design keeps closed.</summary>
public class uGuildContent_Occupy : uTownContent, ILook
{
    private const int TerritoryRow = 1031;

    [Ui] private SceneObject closeObj_;

    public uGuildContent_Occupy() => contentTableID_ = TerritoryRow;

    Box ILook.Look() => GuildLooks.ContentTile(
        "meadow_hill/m_guard_dark_2030", Picture(out icon_!, size: 30), Heading(out text_!), Column(Paragraph(out desc_!)),
        Column(GuildLooks.Band(Picture("lock", 22), Label("closed"))).As(out closeObj_), OnClick);

    public override void CheckContentOpen()
    {
        base.CheckContentOpen();
        // The row's flag and the content check must both hold; either one alone leaves the tile
        // closed.
        isOpen_ = townContentsTable_!.OpenFlag && ContentHelper.IsOpenContents(townContentsTable_, false);
        closeObj_.SetActive(!isOpen_);
    }
}
