using System.Collections;
using Host;
using Qel;
using Qel.Helpers;
using Qel.Logics;
using Qel.Scene;
using QelNotify;
using static Kit;

/// <summary>A card for each weekly dungeon; those that are open today come first.</summary>
[Template("uis/kor/lobby/weeklydungeon")]
public partial class uWeeklyDungeon : UIBase, ILook
{
    private const int TitleText = 40006, HelpPage = 3040, AboutText = 3203, EntriesText = 1092, NoneLeftFormat = 982;

    [Ui] private QelText enterCount_;
    [Ui] private InfiniteScroll<uWeeklyDungeonSlot> scroll_;

    private List<int> slots_ = [];

    Box ILook.Look() => OpenPage(
        Row(Paragraph(AboutText).Grow(), Row(Picture("ticket", 28), Value(out enterCount_)).On("pill").Padded().Hug())
            .On("glass").Pad(20, 4).Height(56),
        ListOf(out scroll_));

    public override IEnumerator OnCreateUI(object? param) => scroll_.SetupAsync((index, card) => card.Init(slots_[index]));

    public override void OnShowUI()
    {
        base.OnShowUI();
        SetScroll();
        SetEnterCount();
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

    public override void SetBaseUI() => uContentTopFrame.SetContent(TitleText, SortingOrder, true, OnClose, HelpPage);

    public void OnClose() => SceneManager.instance!.ChangeView(eMainViewType.LobbyChallengeView);

    private void SetScroll()
    {
        Dungeon.instance.OpenWeeklyDungeonList.Sort(ContentHelper.SortByWeeklyDungeon);
        slots_ = [.. Dungeon.instance.OpenWeeklyDungeonList.Union(WeeklyDungeonTable.table_.Values.Select(static row => row.Index))];
        scroll_.Clear();
        scroll_.SetScrollSize(slots_.Count, false);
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

[Template("uis/kor/lobby/weeklydungeonslot")]
public partial class uWeeklyDungeonSlot : QelUIScenelet, ILook
{
    private const int GreyFormat = 976, ClosedText = 3204, ClosedToast = 3179;

    [Ui] private Image backgroundImage_, battleTypeIcon_;
    [Ui] private QelText desc_, weeklyTitle_, weeklyType_, itemName_, enterCount_;
    [Ui] private Transform iconTrans_;
    [Ui] private SceneObject openMark_;

    private readonly Gleam itemEffect_ = new(GlintManager.eEffectTag.WeeklyDungeon_ItemIconEffect);
    private uItemCard? iconSlot_;
    private int tableIndex_ = -1;

    private bool IsOpenToday => Dungeon.instance.OpenWeeklyDungeonList.Contains(tableIndex_);

    Box ILook.Look() => Plate(
        Row(
            Picture(out backgroundImage_, "map", 84).Framed(),
            Column(
                    Value(out weeklyTitle_).Tint(Theme.Gold),
                    Row(Picture(out battleTypeIcon_, "none", 24), Note(out weeklyType_)).Tight()
                )
                .Tight()
                .Left()
        ),
        Paragraph(out desc_).Left().Grow(),
        Row(Card(out iconTrans_, 60), Column(Label(out itemName_), Note(out enterCount_)).Flush().Left()))
        .Width(280).Height(238).OnClick(OnClick).Over(Tag(Note("today")).As(out openMark_), Alignment.UpperRight, inset: 2);

    public void Init(int tableIndex)
    {
        var row = WeeklyDungeonTable.GetData(tableIndex_ = tableIndex);
        var (first, item) = (DungeonTable.GetData(row.DungeonIndex01), ItemTable.GetData(row.RewardItem));
        SceneObject.Name = $"weekly{tableIndex}";
        QelIcon?.GetIcon(first.IconFolder, first.Icon, backgroundImage_);
        backgroundImage_.ShowClosed(!IsOpenToday);
        battleTypeIcon_.Sprite = CommonSprites.GetCardBattleType2(row.eBattleType);
        battleTypeIcon_.SceneObject.SetActive(row.BattleType > 0);
        desc_.text = row.DungeonDes.zorLevelString();
        weeklyTitle_.text = row.DungeonTitle.zorLevelString();
        weeklyType_.text = row.DefaultSchedule.zorLevelString();
        if (iconSlot_ == null) iconSlot_ = uItemCard.CreateUI(iconTrans_, uItemCard.Size.Small)!;
        EntryCard.ShowItem(iconSlot_, item, null);
        iconSlot_.onClick_ = OnClick;
        itemName_.text = string.Format(IsOpenToday ? "{0}" : GreyFormat.zorSystemString(), item.ItemName.zorLevelString());
        enterCount_.text = ClosedText.zorSystemString();
        enterCount_.SceneObject.SetActive(!IsOpenToday);
        openMark_.SetActive(IsOpenToday);
        itemEffect_.Set(IsOpenToday, iconTrans_);
    }

    public void OnClick()
    {
        if (!IsOpenToday) Dialog.Note(ClosedToast);
        else if (User.instance.GetRemainCountOfWeeklyDungeon() < 1) Dialog.Note(Texts.NoEntriesToday);
        else
        {
            Dungeon.instance.ReadyWeeklyDungeon(
                tableIndex_,
                Dungeon.instance.GetSaveWeeklyDungeonDiff(WeeklyDungeonTable.GetData(tableIndex_))
            );
            SceneManager.instance!.ChangeView(eMainViewType.BattleEntryView);
        }
    }
}
