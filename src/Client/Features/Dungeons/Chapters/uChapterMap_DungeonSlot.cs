using System.Numerics;
using Host;
using Qel.Logics;
using static Kit;

/// <summary>A stage on the chapter map: a round stone on the road. On the selected one stands the player's leader, on that of a boss he
/// himself, and the bar above the map says what waits there.</summary>
[Template("uis/kor/lobby/chaptermap_dungeonslot")]
public partial class uChapterMap_DungeonSlot : QelUIScenelet, ILook
{
    private const int BossTier = 5;
    private const float SelectedScale = 1.1f, PadWidth = 112, PadHeight = 84, PadFoot = 10;
    private const float StarsWidth = 80, StarsHeight = 24, Numbered = 46;

    /// <summary>The middle of the stone's face, above the lower side of the mark.</summary>
    private const float Face = 58;

    private const float HeroWidth = 94, HeroHeight = 136, UnderFeet = 15, BossSize = 150, UnderBoss = 8;
    private const float PictureSize = 58, BesidePad = 46;

    /// <summary>Where the player's leader stands before a boss.</summary>
    private static readonly Vector2 beforeBoss = new(-70, -16);

    [Ui] private QelText dungeonNember_, bossNumber_, dungeonName_, dungeonCost_, dungeonRecommendBP_;
    [Ui] private StageStars stars_;
    [Ui] private Image dungeonBG_, boss_, coin_, disableLocked_, firstReward_, hero_, heroShade_;
    [Ui] private SceneObject frame_, starPlate_, selectedCover_, selectedHead_, firstRewardSlotActive_, rewardCompleted_;
    [Ui] private Transform firstRewardSlotTrans_;

    private Action<int>? onClickEvent_;
    private uBattleEntry_RewardSlot? firstRewardSlot_;
    private bool isPerfect, hasBoss, isLocked;
    private float size_ = 1;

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
    internal void AttachLabel(Transform place)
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
        isLocked = !Dungeon.CheckDungeonEntrance(dungeonIndex, false);
        disableLocked_.Enabled = isLocked;
        var first = UnitTable.GetData(BattleLevelTable.GetData(dungeonIndex).MonIdx1);
        hasBoss = first.Tier >= BossTier;
        boss_.SceneObject.SetActive(hasBoss);
        if (hasBoss) Looks.Show(boss_, PictureKinds.Whole.Of(first.Skin));
        isPerfect = Dungeon.instance.GetDungeonRecord(dungeonIndex)?.Stars >= Qel.Shared.DungeonRules.MostStars;
        SetFirstReward();
        frame_.Name = $"frame{dungeonIndex}";
        SetFirstRewardSlot(false);
    }

    /// <summary>The slot takes the whole map, and its mark stands at a stop of the road.</summary>
    internal void StandAt(ChapterRoad road, int page)
    {
        var (place, mark) = (road.Stop(page), frame_.Rect);
        size_ = ChapterRoad.SizeAt(place.Y);
        SceneObject.Rect.Fill();
        (mark.AnchorMin, mark.AnchorMax, mark.AnchoredPosition) = (place, place, new(0, (ChapterRoad.Mark.Y / 2 - Face) * size_));
    }

    public void SetFirstReward() => firstReward_.Enabled =
        ItemTable.table_.FindData(Drops.FirstWinItemIndex) is not null && !Dungeon.instance.IsCleared(DungeonIndex);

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
        frame_.Transform.LocalScale = new(size_ * (selected ? SelectedScale : 1));
        coin_.Sprite =
            selected ? "panel/pad-chosen"
            : isLocked ? "panel/pad-closed"
            : hasBoss ? "panel/pad-boss"
            : isPerfect ? "panel/pad-won"
            : "panel/pad";
        // Whoever stands on the stone leaves no room for its number.
        bool isTaken = hasBoss || hero_.SceneObject.ActiveSelf;
        dungeonNember_.SceneObject.SetActive(!isTaken);
        bossNumber_.SceneObject.SetActive(isTaken);
        bossNumber_.Color = selected ? Theme.Gold : Theme.Cream;
        starPlate_.Rect.Hold(Alignment.LowerCenter, 0, 0, StarsWidth + (isTaken ? Numbered : 0), StarsHeight);
    }

    private void ShowHero(bool isThere)
    {
        var leader = isThere ? Qel.Logics.Hero.instance.GetHero(User.instance.LeaderHeroId) : null;
        hero_.SceneObject.SetActive(leader is not null);
        heroShade_.SceneObject.SetActive(leader is not null);
        if (leader is null) return;
        Looks.Show(hero_, PictureKinds.Standing.Of(leader.Skin));
        var at = hasBoss ? beforeBoss : default;
        hero_.Rect.Hold(Alignment.LowerCenter, at.X, Face + at.Y - UnderFeet, HeroWidth, HeroHeight);
        heroShade_.Rect.Hold(Alignment.LowerCenter, at.X, Face + at.Y - 11, 84, 24);
    }

    public void OnClick() => onClickEvent_?.Invoke(DungeonIndex);

    private Box Mark()
    {
        var mark = Place(
            Place().As(out selectedCover_).As(out Image light).At(Alignment.LowerCenter, 0, Face - 90, 240, 180),
            Place().As(out coin_).At(Alignment.LowerCenter, 0, PadFoot, PadWidth, PadHeight),
            Value(out dungeonNember_).Center().Edged().Sized(25).At(Alignment.LowerCenter, 0, Face - 18, 90, 36),
            Place().As(out heroShade_).Hidden().At(Alignment.LowerCenter, 0, 0, 84, 24),
            Picture(out boss_, "map").At(Alignment.LowerCenter, 0, Face - UnderBoss, BossSize, BossSize),
            Picture(out hero_).Hidden().At(Alignment.LowerCenter, 0, 0, HeroWidth, HeroHeight),
            Row(Value(out bossNumber_).Hidden(), Widget(out stars_))
                .Tight()
                .Center()
                .On("pill")
                .As(out starPlate_)
                .At(Alignment.LowerCenter, 0, 0, StarsWidth, StarsHeight),
            Picture(out disableLocked_, "lock").At(Alignment.LowerCenter, -BesidePad, PadFoot + 14, 30, 30),
            Picture(out firstReward_, "gift").At(Alignment.LowerCenter, BesidePad, PadFoot + 14, 30, 30)
        ).OnClick(OnClick);
        (light.Sprite, light.Color, light.RaycastTarget) = ("particle/glow", Theme.Gold, false);
        (heroShade_.Sprite, heroShade_.Color, heroShade_.RaycastTarget) = ("particle/blob", new(0.08f, 0.05f, 0.2f, 0.7f), false);
        (coin_.Type, coin_.RaycastTarget) = (ImageType.Simple, false);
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
            .Over(Picture("check", 26).As(out rewardCompleted_), Alignment.UpperLeft, inset: -5)
            .As(out firstRewardSlotActive_));
}
