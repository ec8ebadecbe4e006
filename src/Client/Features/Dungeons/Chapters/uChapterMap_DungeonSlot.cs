using System.Numerics;
using Host;
using Qel.Logics;
using static Kit;

/// <summary>A stage on the chapter map: a coin on the road, or the picture of a boss. On the selected one stands the player's leader, and
/// the bar above the map says what waits there.</summary>
[Template("uis/kor/lobby/chaptermap_dungeonslot")]
public partial class uChapterMap_DungeonSlot : QelUIScenelet, ILook
{
    private const int BossTier = 5;
    private const float SelectedScale = 1.2f, CoinSize = 68, BossSize = 100, StarsWidth = 80, StarsHeight = 25;
    private const float HeroWidth = 88, HeroHeight = 128, BehindMark = 24, PictureSize = 58, BesideLock = 17, UnderCoin = -15;
    private const float UnderNumber = -24, BossFoot = 8, BesideHero = 44;

    private static readonly Color closed = Color.Hex("D2CEE0"), bossEdge = Color.Hex("FF5A4E");

    [Ui] private QelText dungeonNember_, bossNumber_, dungeonName_, dungeonCost_, dungeonRecommendBP_;
    [Ui] private StageStars stars_;
    [Ui] private Image dungeonBG_, boss_, edge_, coin_, disableLocked_, firstReward_, hero_;
    [Ui] private SceneObject frame_, bossCard_, starPlate_, selectedCover_, selectedHead_, firstRewardSlotActive_, rewardCompleted_;
    [Ui] private Transform firstRewardSlotTrans_;

    private Action<int>? onClickEvent_;
    private uBattleEntry_RewardSlot? firstRewardSlot_;
    private bool isPerfect;

    public int DungeonIndex { get; private set; }

    private DungeonDropTable Drops => DungeonDropTable.GetData(DungeonTable.GetData(DungeonIndex).Droplink);

    Box ILook.Look()
    {
        var slot = new Box("slot").Width(620).Height(300);
        Mark().As(out frame_).Element.Put(slot.Element, new Vector2(.5f, .2f), ChapterRoad.Mark.X, ChapterRoad.Mark.Y);
        Head().As(out selectedHead_).Element.Put(slot.Element, new Vector2(.5f, .8f), 340, 60);
        return slot;
    }

    /// <summary>What it tells while it is selected hangs there.</summary>
    internal void HangHead(Transform place)
    {
        selectedHead_.Transform.SetParent(place, keepWorldPlace: false);
        // A little higher than the place.
        selectedHead_.Rect.Fill();
        (selectedHead_.Rect.OffsetMin, selectedHead_.Rect.OffsetMax) = (new(4, -8), new(-4, 8));
    }

    public void Init(int dungeonIndex, Action<int>? onClickEvent)
    {
        (DungeonIndex, onClickEvent_) = (dungeonIndex, onClickEvent);
        var stage = DungeonTable.GetData(dungeonIndex);
        dungeonNember_.text = bossNumber_.text = StageTexts.Number(dungeonIndex);
        dungeonName_.text = StageTexts.Name(dungeonIndex);
        (dungeonCost_.text, dungeonRecommendBP_.text) = ($"{stage.NeedEnergy}", Utill.GetNumericString(stage.StandardBattlePower));
        stars_.Show(dungeonIndex);
        QelIcon?.GetIcon(stage.IconFolder, stage.Icon, dungeonBG_);
        QelIcon?.GetIcon(stage.IconFolder, stage.Icon, boss_);
        bool isLocked = !Dungeon.CheckDungeonEntrance(dungeonIndex, false);
        disableLocked_.Enabled = isLocked;
        bool hasBoss = UnitTable.GetData(BattleLevelTable.GetData(dungeonIndex).MonIdx1).Tier >= BossTier;
        bossCard_.SetActive(hasBoss);
        isPerfect = Dungeon.instance.GetDungeonRecord(dungeonIndex)?.Stars >= Qel.Shared.DungeonRules.MostStars;
        starPlate_.Rect.Hold(Alignment.LowerCenter, 0, hasBoss ? UnderNumber : UnderCoin, StarsWidth, StarsHeight);
        coin_.SceneObject.SetActive(!hasBoss);
        frame_.Rect.SizeDelta = hasBoss ? ChapterRoad.BossMark : ChapterRoad.Mark;
        dungeonBG_.Color = boss_.Color = coin_.Color = isLocked ? closed : Color.White;
        SetFirstReward();
        frame_.Name = $"frame{dungeonIndex}";
        SetFirstRewardSlot(false);
    }

    /// <summary>The slot takes the whole map, and its mark stands at a stop of the road.</summary>
    internal void StandAt(ChapterRoad road, int page)
    {
        var (place, mark) = (road.Stop(page), frame_.Rect);
        SceneObject.Rect.Fill();
        (mark.AnchorMin, mark.AnchorMax, mark.AnchoredPosition) = (place, place, ChapterRoad.Lift(mark.SizeDelta));
    }

    /// <summary>Beside the lock of a closed stage.</summary>
    public void SetFirstReward()
    {
        firstReward_.Enabled =
            ItemTable.table_.FindData(Drops.FirstWinItemIndex) is not null && !Dungeon.instance.IsCleared(DungeonIndex);
        float aside = disableLocked_.Enabled && firstReward_.Enabled ? BesideLock : 0;
        (firstReward_.Rect.AnchoredPosition, disableLocked_.Rect.AnchoredPosition) = (new(aside, 2), new(-aside, 0));
    }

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
        ShowHero(selected && !disableLocked_.Enabled);
        if (selected) Transform.SetAsLastSibling();
        frame_.Transform.LocalScale = new(selected ? SelectedScale : 1);
        coin_.Sprite = selected ? "panel/round-chosen" : isPerfect ? "panel/round-won" : "panel/round";
        edge_.Color = selected ? Theme.Gold : bossEdge;
        (dungeonNember_.Color, bossNumber_.Color) = selected ? (Theme.Brown, Theme.Gold) : (Theme.Cream, Theme.Cream);
    }

    /// <summary>The gift of a first win hangs beside him.</summary>
    private void ShowHero(bool isThere)
    {
        var leader = isThere ? Qel.Logics.Hero.instance.GetHero(User.instance.LeaderHeroId) : null;
        hero_.SceneObject.SetActive(leader is not null);
        SetFirstReward();
        if (leader is null) return;
        firstReward_.Rect.AnchoredPosition = new(BesideHero, 2);
        Looks.Show(hero_, IconAtlases.Standing(leader.Skin));
        float top = bossCard_.ActiveSelf ? BossSize + BossFoot : CoinSize;
        hero_.Rect.Hold(Alignment.LowerCenter, 0, top - BehindMark, HeroWidth, HeroHeight);
    }

    public void OnClick() => onClickEvent_?.Invoke(DungeonIndex);

    private Box Mark()
    {
        var mark = Place(
            Place().As(out selectedCover_).As(out Image light).At(Alignment.LowerCenter, 0, -66, 210, 200),
            Picture(out hero_).Hidden().At(Alignment.LowerCenter, 0, 0, HeroWidth, HeroHeight),
            Place(Value(out dungeonNember_).Center().Inside())
                .On("round")
                .As(out coin_)
                .At(Alignment.LowerCenter, 0, 0, CoinSize, CoinSize),
            Place(
                Picture(out boss_, "map").Inside(4, 4, 4, 4),
                Place().On("frame").As(out edge_).Inside(),
                Place(Value(out bossNumber_).Center().Inside()).On("pill").At(Alignment.LowerCenter, 0, -8, 66, 28)
            ).As(out bossCard_).At(Alignment.LowerCenter, 0, BossFoot, BossSize, BossSize),
            Picture(out disableLocked_, "lock").At(Alignment.UpperCenter, 0, 0, 30, 30),
            Row(Widget(out stars_)).Center().On("pill").As(out starPlate_).At(Alignment.UpperCenter, 0, 0, StarsWidth, StarsHeight),
            Picture(out firstReward_, "gift").At(Alignment.UpperCenter, 0, 2, 32, 32)
        ).OnClick(OnClick);
        (light.Sprite, light.Color, light.RaycastTarget) = ("particle/glow", Theme.Gold, false);
        (coin_.Type, edge_.Color) = (ImageType.Simple, bossEdge);
        return mark;
    }

    private Box Head() => Row(
        Picture(out dungeonBG_, "map", PictureSize).Framed(),
        Column(
            Value(out dungeonName_).Tint(Theme.Gold),
            Row(Picture("sword", 22), Label(out dungeonRecommendBP_), Picture("bolt", 22), Label(out dungeonCost_)).Tight()
        ).Flush().Left().Grow(),
        Row(Card(out firstRewardSlotTrans_, PictureSize))
            .Hug()
            .Over(Picture("check", 36).As(out rewardCompleted_), Alignment.UpperCenter)
            .As(out firstRewardSlotActive_));
}
