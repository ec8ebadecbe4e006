/*
 * Draws a small card for a hero, monster or item. One SetInfo takes the growth values from its
 * caller, the other looks them up by index and kind; both use the same helpers for picture, class,
 * growth and stars. DoEmpty hides the contents until the index form of SetInfo shows them again.
 */
using Host;
using Qel.Consts;
using Qel.Shared;
using static Kit;

/// <summary>A hero, monster or item in little room: picture, class, level, rank and a bar of stars.</summary>
[Template("uis/kor/common/small_icon")]
public partial class uSmallIcon : QelUIScenelet, ILook
{
    public enum IconType { Hero, Monster, Item }

    private const int LevelWord = 1509;

    /// <summary>
    /// Holds all that is drawn, so the card can be emptied without turning off the element itself.
    /// </summary>
    [Ui] private SceneObject frame_;
    [Ui] private Image frameBg_;
    [Ui] private Image icon_;
    [Ui] private Image heroTypeIcon_;
    [Ui] private Image star_;
    [Ui] private QelText level_;
    [Ui] private QelText heroUpgrade_;
    [Ui] private QelText heroRank_;
    [Set] private List<Sprite?> heroTypeImages_ = [];

    private long tableIndex_;

    /// <summary>For those who need the hero again.</summary>
    public Qel.Objects.Hero? hero_;

    /// <summary>The image of the class, in place of the one that follows from the hero.</summary>
    public Sprite? HeroTypeIcon { get => heroTypeIcon_.Sprite; set => heroTypeIcon_.Sprite = value; }
    public long Index => tableIndex_;

    /// <summary>
    /// Only the class and picture are looked up, from the unit's row; level, stars, rank and
    /// upgrade are shown as given. Index keeps its earlier value.
    /// </summary>
    public void SetInfo(IconType type, int unitID, int level, int evolve, int rank, int upgrade)
    {
        var unit = UnitTable.GetData(unitID);
        heroTypeIcon_.SceneObject.SetActive(true);
        ShowClass(unit.eBattleType);
        ShowHead(unit.Skin);
        level_.text = $"{LevelWord.zorSystemString()}{level}";
        ShowGrowth(rank, upgrade);
        SetStar(evolve);
    }

    public void SetInfo(IconType type, long index, int level)
    {
        frame_.SetActive(true);
        tableIndex_ = index;
        switch (type)
        {
            case IconType.Item:
                var item = ItemTable.GetData((int)index);
                QelIcon?.GetIcon(item.IconFolder, item.Icon, icon_);
                // Comes without stars or level text, and hides the class that a hero may have left
                // in the same card.
                ShowPlain(0, "");
                break;
            case IconType.Monster:
                var unit = UnitTable.GetData((int)index);
                ShowHead(unit.Skin);
                // A monster's tier takes the place of the stars.
                ShowPlain(unit.Tier, string.Format(Texts.Level.zorSystemString(), level));
                break;
            // The index names a hero held by the hero logic, not a table row. Unless that hero is
            // found and has a unit row, no case runs and the drawn values stay.
            case IconType.Hero when Qel.Logics.Hero.instance.GetHero(index) is { UnitTable: { } row } hero:
                heroTypeIcon_.SceneObject.SetActive(true);
                // Without a class, frame colour and class image stay as they are.
                if (row.eBattleType != BattleType.None) ShowClass(row.eBattleType);
                ShowHead(hero.Skin);
                level_.text = string.Format(Texts.Level.zorSystemString(), hero.Level);
                ShowGrowth(hero.Rank, hero.Upgrade);
                SetStar(hero.Evolve);
                break;
        }
    }

    /// <summary>Shows so much of the stars and keeps them in the middle.</summary>
    public void SetStar(float grade)
    {
        // The share of the bar that is filled, from 0 for no stars to 1 for the maximum.
        star_.Fill = grade / GlobalVariable.maxStar_;
        float width = star_.Rect.Width;
        // The bar fills from the left, so it is moved right by half of its empty part. With a
        // width of 84 and a maximum of 6, 3 stars fill 42 and move it by 21; a full bar stays at
        // 0.
        star_.Transform.LocalPosition = star_.Transform.LocalPosition with { X = (width - width / GlobalVariable.maxStar_ * grade) * 0.5f };
    }

    public void DoEmpty()
    {
        // Index then reads 0.
        tableIndex_ = 0;
        frame_.SetActive(false);
    }

    /// <summary>
    /// Resets what only heroes have, since the same card may have shown one before.
    /// </summary>
    private void ShowPlain(int stars, string level)
    {
        heroTypeIcon_.SceneObject.SetActive(false);
        frameBg_.Color = HeroConst.GetHeroTypeFrameColor(BattleType.None);
        SetStar(stars);
        heroUpgrade_.text = heroRank_.text = "";
        level_.text = level;
    }

    private void ShowClass(BattleType type)
    {
        frameBg_.Color = HeroConst.GetHeroTypeFrameColor(type);
        // The list starts with the class of value 1, so 1 takes entry 0. A value outside the list
        // gives no image instead of an exception.
        heroTypeIcon_.Sprite = heroTypeImages_.ElementAtOrDefault((int)type - 1);
    }

    /// <summary>
    /// The picture belongs to the skin and not to the unit, so a hero with another skin shows that
    /// one.
    /// </summary>
    private void ShowHead(int skin) => QelIcon?.GetIcon(HeroConst.HeroSmallIconFolder, UnitSkinTable.GetData(skin).Icon.ToString(), icon_);

    private void ShowGrowth(int rank, int upgrade)
    {
        heroRank_.text = Qel.Helpers.HeroHelper.GetRankText(rank);
        // An upgrade of 0 shows nothing, 3 shows "+3".
        heroUpgrade_.text = upgrade >= 1 ? $"+{upgrade}" : "";
    }

    Box ILook.Look()
    {
        var look = Place(
                Place().On("tier1").As(out frameBg_),
                Picture(out icon_).Inside(5, 5, 5, 5),
                Picture(out heroTypeIcon_).At(Alignment.UpperLeft, -3, 3, 28, 28),
                Picture(out star_).At(Alignment.LowerCenter, 0, 4, 84, 14),
                Corner(out level_, Alignment.UpperRight, -6, -4),
                Corner(out heroUpgrade_, Alignment.LowerRight, -6, 20),
                Corner(out heroRank_, Alignment.LowerLeft, 6, 20)
            )
            .As(out frame_);
        (star_.Sprite, star_.Type, star_.FillWay) = ("panel/stars", ImageType.Filled, FillWay.Left);
        heroTypeImages_ = CommonSpriteNames.Of("cardBattleType_");
        // The outer place has the size of 92 and stays when frame_ is hidden.
        return Place(look).Size(92);
    }

    /// <summary>
    /// Makes the small edged texts alike, each aligned to the corner it sits in.
    /// </summary>
    private static Box Corner(out QelText text, Alignment at, float x, float y) =>
        Label(out text).Sized(14f).Aligned(at).Edged().At(at, x, y, 56, 16);
}
