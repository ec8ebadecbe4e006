using System.Numerics;
using Host;
using Qel.Logics;
using static Kit;

/// <summary>A stage on the chapter map: its mark on the road and, while it is selected, a plate with its name beside that.</summary>
[Template("uis/kor/lobby/chaptermap_dungeonslot")]
public partial class uChapterMap_DungeonSlot : QelUIScenelet, ILook
{
    private const int BossTier = 5;
    private const float SelectedScale = 1.15f, BossScale = 1.25f, PictureSize = 74, EdgeSize = 80;

    private const float HeadWidth = 316, HeadHeight = 64, StemWidth = 4;

    private static readonly Color closed = Color.Hex("D2CEE0"), faint = Color.White with { A = .5f }, bossEdge = Color.Hex("FF5A4E");

    [Ui] private QelText dungeonNember_, dungeonName_, dungeonCost_, dungeonRecommendBP_;
    [Ui] private StageStars stars_;
    [Ui] private Image dungeonBG_, edge_, ring_, disableLocked_, firstReward_, stem_;
    [Ui] private SceneObject frame_, starPlate_, selectedCover_, selectedHead_, firstRewardSlotActive_, rewardCompleted_;
    [Ui] private Transform firstRewardSlotTrans_;

    private Action<int>? onClickEvent_;
    private uBattleEntry_RewardSlot? firstRewardSlot_;
    private float size_ = 1;

    public int DungeonIndex { get; private set; }

    private DungeonDropTable Drops => DungeonDropTable.GetData(DungeonTable.GetData(DungeonIndex).Droplink);

    Box ILook.Look()
    {
        var slot = new Box("slot").Width(620).Height(300);
        Place(out stem_).Element.Put(slot.Element, new Vector2(.5f), StemWidth, 0);
        (stem_.Color, stem_.RaycastTarget) = (Theme.Gold, false);
        Mark().As(out frame_).Element.Put(slot.Element, new Vector2(.5f, .3f), 94, 118);
        Head().As(out selectedHead_).Element.Put(slot.Element, new Vector2(.5f, .8f), HeadWidth, HeadHeight);
        return slot;
    }

    public void Init(int dungeonIndex, Action<int>? onClickEvent)
    {
        (DungeonIndex, onClickEvent_) = (dungeonIndex, onClickEvent);
        var stage = DungeonTable.GetData(dungeonIndex);
        (dungeonNember_.text, dungeonName_.text) = (StageTexts.Number(dungeonIndex), StageTexts.Name(dungeonIndex));
        (dungeonCost_.text, dungeonRecommendBP_.text) = ($"{stage.NeedEnergy}", Utill.GetNumericString(stage.StandardBattlePower));
        stars_.Show(dungeonIndex);
        starPlate_.SetActive(Dungeon.instance.IsCleared(dungeonIndex));
        QelIcon?.GetIcon(stage.IconFolder, stage.Icon, dungeonBG_);
        bool isLocked = !Dungeon.CheckDungeonEntrance(dungeonIndex, false);
        disableLocked_.Enabled = isLocked;
        bool hasBoss = UnitTable.GetData(BattleLevelTable.GetData(dungeonIndex).MonIdx1).Tier >= BossTier;
        (size_, edge_.Color) = hasBoss ? (BossScale, bossEdge) : (1, Color.White);
        (dungeonBG_.Color, ring_.Color) = isLocked ? (closed, faint) : (Color.White, Color.White);
        SetFirstReward();
        frame_.Name = $"frame{dungeonIndex}";
        SetFirstRewardSlot(false);
    }

    /// <summary>The slot takes the whole map, and its mark stands at a stop of the road.</summary>
    internal void StandAt(ChapterRoad road, int page)
    {
        var (place, way) = (road.Stop(page), road.WayToPlate(page, new(HeadWidth, HeadHeight)));
        SceneObject.Rect.Fill();
        var mark = frame_.Rect;
        (mark.AnchorMin, mark.AnchorMax, mark.AnchoredPosition) = (place, place, default);
        var head = selectedHead_.Rect;
        (head.AnchorMin, head.AnchorMax, head.AnchoredPosition) = (place, place, way);
        var stem = stem_.Rect;
        (stem.AnchorMin, stem.AnchorMax, stem.AnchoredPosition) = (place, place, new(0, way.Y / 2));
        stem.SizeDelta = new(StemWidth, MathF.Abs(way.Y));
    }

    /// <summary>Only where it can be won now.</summary>
    public void SetFirstReward() =>
        firstReward_.Enabled = !disableLocked_.Enabled
            && ItemTable.table_.FindData(Drops.FirstWinItemIndex) is not null
            && !Dungeon.instance.IsCleared(DungeonIndex);

    public void SetFirstRewardSlot(bool isActive)
    {
        firstRewardSlotActive_.SetActive(isActive && Drops.FirstWinItemIndex > 0);
        if (!firstRewardSlotActive_.ActiveSelf) return;
        if (firstRewardSlot_ == null) firstRewardSlot_ = EntryCard.Make<uBattleEntry_RewardSlot>(firstRewardSlotTrans_);
        bool isWon = Dungeon.instance.IsCleared(DungeonIndex);
        firstRewardSlot_.Init(Drops.FirstWinItemIndex, Drops.FirstWinItemCount);
        firstRewardSlot_.SetFirstReward(!isWon);
        rewardCompleted_.SetActive(isWon);
    }

    public void SetSelected(bool selected)
    {
        if (selected && !selectedHead_.ActiveSelf) QelUISoundPlayer.PlaySound(eUISound.Chapter_Scroll, false);
        selectedCover_.SetActive(selected);
        selectedHead_.SetActive(selected);
        stem_.SceneObject.SetActive(selected);
        if (selected) Transform.SetAsLastSibling();
        frame_.Transform.LocalScale = new(selected ? SelectedScale * size_ : size_);
    }

    public void OnClick() => onClickEvent_?.Invoke(DungeonIndex);

    private Box Mark() => new Box("frame").OnClick(OnClick)
        .Over(new Box("ring").On("selected").Width(94).Height(82).As(out selectedCover_).As(out ring_))
        .Over(Picture(out dungeonBG_, "map", PictureSize))
        .Over(new Box("edge").On("frame").Size(EdgeSize).As(out edge_))
        .Over(Picture(out disableLocked_, "lock", 24), Alignment.UpperRight, inset: 4)
        .Over(Row(Widget(out stars_)).Center().On("pill").Width(84).Height(26).As(out starPlate_), Alignment.UpperCenter)
        .Over(Row(Label(out dungeonNember_).Center().Grow()).On("pill").Width(60).Height(24), Alignment.LowerCenter, inset: 2)
        .Over(Picture(out firstReward_, "gift", 30), Alignment.UpperRight);

    private Box Head() => Row(
        Column(
            Value(out dungeonName_).Tint(Theme.Gold),
            Row(Picture("sword", 22), Label(out dungeonRecommendBP_), Picture("bolt", 22), Label(out dungeonCost_)).Tight()
        ).Tight().Left().Grow(),
        Row(Card(out firstRewardSlotTrans_, 56))
            .Hug()
            .Over(Picture("check", 36).As(out rewardCompleted_))
            .As(out firstRewardSlotActive_)).On("glass").Pad(14, 4).Width(HeadWidth).Height(HeadHeight);
}
