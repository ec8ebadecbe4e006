/*
 * Draws a small icon whose parts all hang in one frame that can be switched off when the place is
 * empty. Design lays out the parts and loads the class images, which has to happen before a
 * SetInfo can show a class. One SetInfo takes the numbers of a unit from the caller, the other
 * looks them up by kind and index; both write through the same Show helpers and SetStar. Instances
 * are reused, so a new kind must also overwrite or hide what the former one showed.
 */
using Host;
using Qel.Consts;
using Qel.Helpers;
using Qel.Shared;

/// <summary>A hero, monster or item in little room: picture, class, level, rank and a bar of stars.</summary>
[Template("uis/kor/common/small_icon", Frame.Bare, Width = 92, Height = 92)]
public class uSmallIcon : QelUIScenelet, IDesigned, ISample
{
    public enum IconType { Hero, Monster, Item }

    /// <summary>
    /// LevelText is a format with a place for the number, while LevelWord is put in front of it.
    /// </summary>
    private const int LevelText = 9382, LevelWord = 1509;

    [Ui] private SceneObject frame_;
    [Ui(In = nameof(frame_))] private Image frameBg_;
    [Ui(In = nameof(frame_))] private Image icon_;
    [Ui(In = nameof(frame_))] private Image heroTypeIcon_;
    [Ui(In = nameof(frame_))] private Image star_;
    [Ui(In = nameof(frame_))] private QelText level_;
    [Ui(In = nameof(frame_))] private QelText heroUpgrade_;
    [Ui(In = nameof(frame_))] private QelText heroRank_;
    /// <summary>
    /// Held in the order of the class values, with the first image for value 1, as ShowClass
    /// subtracts one.
    /// </summary>
    [Set] private List<Sprite?> heroTypeImages_ = [];

    /// <summary>
    /// Its meaning depends on the kind last shown: the id of an owned hero, or a row index for
    /// monsters and items. DoEmpty sets it to 0.
    /// </summary>
    private long tableIndex_;

    /// <summary>For those who need the hero again.</summary>
    public Qel.Objects.Hero? hero_;

    /// <summary>The image of the class, in place of the one that follows from the hero.</summary>
    public Sprite? HeroTypeIcon { get => heroTypeIcon_.Sprite; set => heroTypeIcon_.Sprite = value; }
    public long Index => tableIndex_;

    /// <summary>
    /// Shows a unit by its row with growth given by the caller. Index and the active state of the
    /// frame stay as they were.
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

    /// <summary>
    /// The level counts for monsters only: a hero shows his own and an item shows none.
    /// </summary>
    public void SetInfo(IconType type, long index, int level)
    {
        // Undoes DoEmpty, which switches this frame off.
        frame_.SetActive(true);
        tableIndex_ = index;
        switch (type)
        {
            case IconType.Item:
                var item = ItemTable.GetData((int)index);
                QelIcon?.GetIcon(item.IconFolder, item.Icon, icon_);
                ShowPlain(0, "");
                break;
            case IconType.Monster:
                var unit = UnitTable.GetData((int)index);
                ShowHead(unit.Skin);
                // A monster has no evolve here, so its tier serves as the number of stars.
                ShowPlain(unit.Tier, string.Format(LevelText.zorSystemString(), level));
                break;
            // The case needs both an owned hero of that id and his unit row. Otherwise no case
            // runs, and only the frame and the index have been set.
            case IconType.Hero when Qel.Logics.Hero.instance.GetHero(index) is { UnitTable: { } row } hero:
                heroTypeIcon_.SceneObject.SetActive(true);
                if (row.eBattleType != BattleType.None) ShowClass(row.eBattleType);
                ShowHead(hero.Skin);
                level_.text = string.Format(LevelText.zorSystemString(), hero.Level);
                ShowGrowth(hero.Rank, hero.Upgrade);
                SetStar(hero.Evolve);
                break;
        }
    }

    /// <summary>Shows so much of the stars and keeps them in the middle.</summary>
    public void SetStar(float grade)
    {
        // The bar is one picture of all stars, cut from the right by the fill, so the rest must be
        // moved to look centred. If maxStar_ were 6, a grade of 3 on the 84 wide bar would fill
        // half of it and move it by (84 - 14 * 3) * 0.5 = 21 to the right; a full bar moves by 0.
        star_.Fill = grade / GlobalVariable.maxStar_;
        float width = star_.Rect.Width;
        // X is set outright and not added to, so repeated calls don't make the bar wander.
        star_.Transform.LocalPosition = star_.Transform.LocalPosition with { X = (width - width / GlobalVariable.maxStar_ * grade) * 0.5f };
    }

    public void DoEmpty()
    {
        tableIndex_ = 0;
        frame_.SetActive(false);
    }

    /// <summary>
    /// Hides or empties what only heroes have, since the icon may have shown one before.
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
        // Value 1 takes the first image. ElementAtOrDefault gives null for an index of -1 or one
        // past the end, so a class without an image clears the sprite and doesn't throw.
        heroTypeIcon_.Sprite = heroTypeImages_.ElementAtOrDefault((int)type - 1);
    }

    /// <summary>
    /// Goes from the skin's row to its icon number, which as text is the name of the picture in the
    /// folder.
    /// </summary>
    private void ShowHead(int skin) => QelIcon?.GetIcon(HeroConst.HeroSmallIconFolder, UnitSkinTable.GetData(skin).Icon.ToString(), icon_);

    private void ShowGrowth(int rank, int upgrade)
    {
        heroRank_.text = Qel.Helpers.HeroHelper.GetRankText(rank);
        // An upgrade of 3 reads +3; 0 empties the text, which also wipes that of an earlier hero.
        heroUpgrade_.text = upgrade >= 1 ? $"+{upgrade}" : "";
    }

    void IDesigned.Design()
    {
        frame_.Fill(SceneObject);
        Looks.Panel(frameBg_.SceneObject, "tier1");
        frameBg_.Fill(frame_);
        Looks.Show(icon_, null);
        icon_.Fill(frame_, 5, 5, 5, 5);
        Looks.Show(heroTypeIcon_, null);
        heroTypeIcon_.Put(frame_, Alignment.UpperLeft, -3, 3, 28, 28);
        heroTypeImages_ = CommonSpriteNames.Of("cardBattleType_");
        (star_.Sprite, star_.Type, star_.FillWay, star_.RaycastTarget) = ("panel/stars", ImageType.Filled, FillWay.Left, false);
        // Centred with X at 0, which SetStar relies on when it computes the shift from the middle.
        star_.Put(frame_, Alignment.LowerCenter, 0, 4, 84, 14);
        Write(level_, Alignment.UpperRight, -4);
        Write(heroUpgrade_, Alignment.LowerRight, 20);
        Write(heroRank_, Alignment.LowerLeft, 20);

        // The offset points inwards: 6 to the right for the text at the left edge, 6 to the left
        // for those at the right.
        void Write(QelText text, Alignment at, float y) =>
            Looks.Edge(Looks.Write(text, TextRole.Label, 14, at)).Put(frame_, at, at == Alignment.LowerLeft ? 6 : -6, y, 56, 16);
    }

    void ISample.Fill() => SetInfo(IconType.Hero, 2, 0);
}
