/*
 * Offers one plate for each world and moves the chapter map to the world chosen. Look makes the
 * arrays and builds the plates into them; OnShowUI fills them at each showing, so newly opened
 * worlds and won stars appear. RefusalOf decides whether a world is closed, and both the look of a
 * plate and the answer to a click rest on it. OnSelectEpisode either tells the reason and leaves
 * the popup open, or sets the map and closes.
 */
using System.Collections;
using Host;
using Qel.Logics;
using Qel.Shared;
using static Kit;

/// <summary>Chooses the world that the chapter map shows.</summary>
[Template("uis/kor/lobby/episode_popup"), Window(eUIType.lobby_Episode_Select)]
public class uEpisodeSelect : UIBase, ILook
{
    private const int FinishFirstText = 2067;
    private const float PictureWidth = 288, PictureHeight = 392, FigureHeight = 214, Feet = 148, UnderFeet = 22, Aside = -30;

    /// <summary>Two lines, so that the names of all worlds stand at one height.</summary>
    private const float FootHeight = 46;

    /// <summary>
    /// A format text with two places, filled with the stage's number and its name.
    /// </summary>
    private const int ClearFirst = 1400;

    /// <summary>In each world one of those who are at home there waits in his own way.</summary>
    private static readonly string[] people =
        ["waving:m_knight_fire_101", "proud:m_knight_water_107", "telling:m_bard_water_306"];

    /// <summary>Night has not lifted yet from a world that is closed.</summary>
    private static readonly Color dusk = new(0.5f, 0.5f, 0.84f), duskOnPeople = new(0.54f, 0.52f, 0.84f);

    /// <summary>
    /// All these arrays have one entry for each world, with world 1 at position 0.
    /// </summary>
    [Ui] private Image[] pictures_, figures_, ribbons_;
    [Ui] private QelText[] numbers_, names_, stars_, conditions_;
    [Ui] private SceneObject[] gathered_;
    [Ui] private SceneObject[] covers_;

    /// <summary>
    /// The world the popup was opened for, or the one last chosen; choosing it again leaves the map
    /// as it is.
    /// </summary>
    private int episode_ = 1;

    public uEpisodeSelect() => layer_ = eUILayer.layer_popup;

    Box ILook.Look()
    {
        // The arrays must exist before the plates are built, since WorldPlate writes its parts
        // straight into their elements.
        int worlds = Common.GetMaxWorld();
        (pictures_, numbers_, names_, covers_) = (new Image[worlds], new QelText[worlds], new QelText[worlds], new SceneObject[worlds]);
        (stars_, conditions_, gathered_) = (new QelText[worlds], new QelText[worlds], new SceneObject[worlds]);
        (figures_, ribbons_) = (new Image[worlds], new Image[worlds]);
        return Popup(PopupSize.Wide, Title("title"), OnClose, Row([.. Enumerable.Range(0, worlds).Select(WorldPlate)]).Center());
    }

    public override IEnumerator OnOpenUI(object? param)
    {
        // Anything but an int, null included, counts as world 1. As this method isn't an iterator
        // itself, the value is set at the call and not when the returned steps are run.
        episode_ = param as int? ?? 1;
        return base.OnOpenUI(param);
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        for (int world = 1; world <= covers_.Length; world++)
        {
            // Closed covers both reasons, a story not finished and a world not written yet.
            bool isClosed = RefusalOf(world) is not null;
            covers_[world - 1].SetActive(isClosed);
            // The first chapter in grade 0 gives the world its name and picture.
            var first = ChapterTable.GetData(Common.GetChapterTableIndex(world, 0, 1));
            (numbers_[world - 1].text, names_[world - 1].text) = (StageTexts.World(world), first.ChapterName.zorLevelString());
            Looks.ShowPlace(pictures_[world - 1], first.Icon, Looks.Undimmed, PictureKinds.LandmarkScreen);
            // Follows ShowPlace, which is given Undimmed for open and closed worlds alike.
            if (isClosed) pictures_[world - 1].Color = dusk;
            // Starts over when there are more worlds than people: world 4 gives 3 % 3 = 0, the
            // first again.
            Looks.Show(figures_[world - 1], PictureKinds.WholePresenter.Of(people[(world - 1) % people.Length]));
            figures_[world - 1].Color = isClosed ? duskOnPeople : Color.White;
            ribbons_[world - 1].Sprite = isClosed ? "panel/ribbon-night" : "panel/ribbon";
            // Stars and condition take the same place at the foot of the plate, so exactly one of
            // them is active.
            gathered_[world - 1].SetActive(!isClosed);
            conditions_[world - 1].SceneObject.SetActive(isClosed);
            if (isClosed) conditions_[world - 1].text = ConditionOf(world);
            else stars_[world - 1].text = StarsOf(world);
        }
        Promotion.PlacementShow("SelectEpisode");
    }

    public void OnSelectEpisode(int world)
    {
        Promotion.PlacementShow($"EnterEpisode{world}");
        // A refused click ends here with the popup still open, so another world can be chosen.
        if (RefusalOf(world) is { } refusal)
        {
            Dialog.Note(refusal);
            return;
        }
        // Only an open map that shows another world is moved, so choosing the same world keeps the
        // chapter and stage selected there. The negative chapter lets Init find it from the stage
        // of the player's progress.
        if (world != episode_ && UIManager.GetUI<uChapterMap_New>(eUIType.lobby_WorldChapter) is var map && map != null && map.IsOpen)
            map.Init(-1, Dungeon.GetProgressDungeonIndex(world, next: true));
        episode_ = world;
        OnClose();
    }

    public void OnClose() => UIManager.CloseUI(this);

    public override eUIBackProcess OnProcessBackButton()
    {
        OnClose();
        return eUIBackProcess.done;
    }

    /// <summary>The story is asked first: a world that only waits for it must not be called unwritten.</summary>
    private static int? RefusalOf(int world) =>
        !Dungeon.IsOpenWorld(world) ? FinishFirstText : !Dungeon.IsOpenWorldContents(world) ? Texts.NotWrittenYet : null;

    private static string ConditionOf(int world)
    {
        // Called only for closed worlds, so if the story has opened this one, the missing contents
        // must be the reason.
        if (Dungeon.IsOpenWorld(world)) return Texts.NotWrittenYet.zorSystemString();
        // The last stage of the world before, in grade 0: for world 3 it is the final stage of the
        // last chapter of world 2. From here on the world must be at least 2.
        int last = Common.GetDungeonIndex(world - 1, 0, Common.GetMaxChapter(world - 1), DungeonRules.StagesInChapter);
        string name = DungeonTable.GetData(last).DungeonName.zorLevelString();
        return string.Format(ClearFirst.zorSystemString(), TownWays.StageInWorld(last), name);
    }

    /// <summary>How many stars of the first grade the player has in a world, and how many there are.</summary>
    private static string StarsOf(int world)
    {
        var (stars, stages) = (0, 0);
        // Each stage counts towards the total, with or without a record, while a missing record
        // adds no stars. With 2 chapters of 5 stages and at most 3 stars each, the text would end
        // in /30.
        for (int chapter = 1; chapter <= Common.GetMaxChapter(world); chapter++)
            for (int stage = 1; stage <= DungeonRules.StagesInChapter; stage++, stages++)
                stars += Dungeon.instance.GetDungeonRecord(Common.GetDungeonIndex(world, 0, chapter, stage))?.Stars ?? 0;
        return $"{stars}/{stages * DungeonRules.MostStars}";
    }

    /// <summary>A view of the world, with its name on a ribbon below the feet of who waits there.</summary>
    private Box WorldPlate(int i)
    {
        // The figure stands 148 - 22 = 126 above the lower edge and 30 left of the middle. Its
        // width follows from the ratio 704 to 640, about 235 for a height of 214.
        var figure = Place(
            Picture(out figures_[i], "star", name: "figure")
                .At(Alignment.LowerCenter, Aside, Feet - UnderFeet, FigureHeight * 704 / 640, FigureHeight)
        );
        var words = Column(
                Space(),
                Row(Title(out numbers_[i], "number").Center().Edged()).Center().On("ribbon").As(out ribbons_[i], "ribbon").Height(46),
                Heading(out names_[i], "name").Center().Edged(),
                Row(Picture("star", 26), Value(out stars_[i], "stars").Edged())
                    .Hug()
                    .Center()
                    .Height(FootHeight)
                    .As(out gathered_[i], "gathered"),
                Label(out conditions_[i], "condition").Center().Edged().Tint(Theme.Cream).Height(FootHeight)
            )
            .Tight()
            .Pad(10, 8);
        // Closed worlds stay clickable, as the click is what tells the player why. Worlds count
        // from 1, so i + 1 is passed on.
        var plate = Plate(
                Layers(figure, words)
                    .On("well")
                    .Width(PictureWidth)
                    .Height(PictureHeight)
                    .Before(out pictures_[i], name: "picture")
                    .Over(Picture("lock", 52).As(out covers_[i], "cover"), Alignment.UpperRight, inset: 10)
            )
            .Width(306)
            .OnClick(OnSelectEpisode, i + 1);
        // Only possible now, because the picture is created while the plate above is built.
        Looks.Dusk(pictures_[i].SceneObject, 170, 0.92f);
        plate.Element.Name = $"episode{i + 1}";
        return plate;
    }
}
