using System.Collections;
using Host;
using Qel;
using Qel.Helpers;
using Qel.Logics;
using Qel.Scene;
using QelNotify;
using static Kit;

/// <summary>The doors of the week: large the one that is open today, and a card for each of the others, open ones first.</summary>
[Template("uis/kor/lobby/weeklydungeon"), Window(eUIType.lobby_WeeklyDungeon, UILoadInfo.ParamFlag.main)]
public partial class uWeeklyDungeon : UIBase, ILook
{
    private const int HelpPage = 3040, AboutText = 3203, EntriesText = 1092, NoneLeftFormat = 982;

    [Ui] private QelText enterCount_;
    [Ui] private uWeeklyDungeonToday today_;
    [Ui] private InfiniteScroll<uWeeklyDungeonSlot> scroll_;

    private List<int> slots_ = [];

    Box ILook.Look()
    {
        var doors = ListOf(out scroll_).Tint(Color.Clear).Grow();
        // The doors begin and end where their neighbours do.
        scroll_.scrollRect!.Viewport.Fill();
        return OpenPage(
            Column(
                    Row(Paragraph(AboutText).Grow(), Row(Picture("ticket", 28), Value(out enterCount_)).On("pill").Padded().Hug())
                        .On("glass")
                        .Pad(20, 4)
                        .Height(56),
                    Row(Widget(out today_).Width(420), doors).Grow()
                )
                .WithFigureBeside("hall_ink", "m_mage_light_308", "goods_crate_rune_crystal")
        ).OnStage("hall_ink", light: Looks.BehindCards).Shaded(HallDusk);
    }

    public override IEnumerator OnCreateUI(object? param) => scroll_.SetupAsync((index, card) => card.Init(slots_[index + 1]));

    public override void OnShowUI()
    {
        base.OnShowUI();
        SetScroll();
        Listen<DailyReset>(OnDailyReset);
        Listen<UserInforefresh>(OnUserInforefresh);
        Promotion.PlacementShow("EnterEssenceField");
        PlayLog.Event("enter_jsedj");
    }

    public override void OnHideUI()
    {
        ListenNoMore();
        base.OnHideUI();
    }

    public override void SetBaseUI() => uContentTopFrame.SetContent(LevelTexts.DailyDungeon, SortingOrder, true, OnClose, HelpPage);

    public void OnClose() => SceneManager.instance!.ChangeView(eMainViewType.LobbyChallengeView);

    private void SetScroll()
    {
        Dungeon.instance.OpenWeeklyDungeonList.Sort(ContentHelper.SortByWeeklyDungeon);
        slots_ = [.. Dungeon.instance.OpenWeeklyDungeonList.Union(WeeklyDungeonTable.table_.Values.Select(static row => row.Index))];
        scroll_.Clear();
        if (today_.ShowIf(slots_.Count > 0)) today_.Init(slots_[0]);
        scroll_.SetScrollSize(slots_.Count - 1, false);
        SetEnterCount();
    }

    private void SetEnterCount()
    {
        int left = User.instance.GetRemainCountOfWeeklyDungeon(out int limit);
        enterCount_.text = string.Format(
            left < 1 ? NoneLeftFormat.zorSystemString() : "{0} {1}/{2}",
            EntriesText.zorSystemString(),
            left,
            limit
        );
        today_.SetEntries(left);
    }

    private void OnDailyReset(DailyReset _)
    {
        SetEnterCount();
        ClientCoroutine.Start(ProtocolLobby.OnWeeklyDungeon, (Action?)(() =>
        {
            if (this != null && IsShow) SetScroll();
        }));
    }

    private void OnUserInforefresh(UserInforefresh _) => SetEnterCount();
}
