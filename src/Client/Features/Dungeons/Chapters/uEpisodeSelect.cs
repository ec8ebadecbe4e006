using System.Collections;
using Host;
using Qel.Logics;
using Qel.Shared;
using static Kit;

/// <summary>Chooses the world that the chapter map shows.</summary>
[Template("uis/kor/lobby/episode_popup")]
public class uEpisodeSelect : UIBase, ILook
{
    private const int FinishFirstText = 2067;
    private const float PictureWidth = 280, PictureHeight = 384;

    /// <summary>Two lines, so that the names of all worlds stand at one height.</summary>
    private const float FootHeight = 46;

    private const int ClearFirst = 1400;

    /// <summary>On the cover of each world stands one of those who are at home there.</summary>
    private static readonly string[] people = ["m_knight_fire_101", "m_knight_water_107", "m_bard_water_306"];

    [Ui] private Image[] pictures_;
    [Ui] private QelText[] numbers_, names_, stars_, conditions_;
    [Ui] private SceneObject[] gathered_;
    [Ui] private SceneObject[] covers_;

    private int episode_ = 1;

    public uEpisodeSelect() => layer_ = eUILayer.layer_popup;

    Box ILook.Look()
    {
        int worlds = Common.GetMaxWorld();
        (pictures_, numbers_, names_, covers_) = (new Image[worlds], new QelText[worlds], new QelText[worlds], new SceneObject[worlds]);
        (stars_, conditions_, gathered_) = (new QelText[worlds], new QelText[worlds], new SceneObject[worlds]);
        return Popup(PopupSize.Wide, Title("title"), OnClose, Row([.. Enumerable.Range(0, worlds).Select(WorldPlate)]).Center());
    }

    public override IEnumerator OnOpenUI(object? param)
    {
        episode_ = param as int? ?? 1;
        return base.OnOpenUI(param);
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        for (int world = 1; world <= covers_.Length; world++)
        {
            bool isClosed = RefusalOf(world) is not null;
            covers_[world - 1].SetActive(isClosed);
            var first = ChapterTable.GetData(Common.GetChapterTableIndex(world, 0, 1));
            (numbers_[world - 1].text, names_[world - 1].text) = (StageTexts.World(world), first.ChapterName.zorLevelString());
            (pictures_[world - 1].Sprite, pictures_[world - 1].Type, pictures_[world - 1].Color) = (
                new Sprite($"portrait/cover/{first.Icon}/{people[(world - 1) % people.Length]}", new(320, 418)),
                ImageType.Simple,
                Color.White
            );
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
        if (RefusalOf(world) is { } refusal)
        {
            Dialog.Note(refusal);
            return;
        }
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
        if (Dungeon.IsOpenWorld(world)) return Texts.NotWrittenYet.zorSystemString();
        int last = Common.GetDungeonIndex(world - 1, 0, Common.GetMaxChapter(world - 1), DungeonRules.StagesInChapter);
        string name = DungeonTable.GetData(last).DungeonName.zorLevelString();
        return string.Format(ClearFirst.zorSystemString(), TownWays.StageInWorld(last), name);
    }

    /// <summary>Those of the first grade.</summary>
    private static string StarsOf(int world)
    {
        var (stars, stages) = (0, 0);
        for (int chapter = 1; chapter <= Common.GetMaxChapter(world); chapter++)
            for (int stage = 1; stage <= DungeonRules.StagesInChapter; stage++, stages++)
                stars += Dungeon.instance.GetDungeonRecord(Common.GetDungeonIndex(world, 0, chapter, stage))?.Stars ?? 0;
        return $"{stars}/{stages * DungeonRules.MostStars}";
    }

    /// <summary>Like the cover of a book, its title at the foot.</summary>
    private Box WorldPlate(int i)
    {
        var plate = Plate(
                Column(
                        Space(),
                        Column(
                                Title(out numbers_[i], "number").Center().Edged(),
                                Heading(out names_[i], "name").Center().Edged(),
                                Row(Picture("star", 26), Value(out stars_[i], "stars").Edged())
                                    .Hug()
                                    .Center()
                                    .Height(FootHeight)
                                    .As(out gathered_[i], "gathered"),
                                Label(out conditions_[i], "condition").Center().Edged().Tint(Theme.Cream).Height(FootHeight)
                            )
                            .Tight()
                            .Pad(10, 10)
                    )
                    .On("well")
                    .Width(PictureWidth)
                    .Height(PictureHeight)
                    .Before(out pictures_[i], name: "picture")
                    .Over(Picture("lock", 52).As(out covers_[i], "cover"), Alignment.UpperRight, inset: 10)
            )
            .Width(298)
            .OnClick(OnSelectEpisode, i + 1);
        Looks.Dusk(pictures_[i].SceneObject, 200, 0.95f);
        plate.Element.Name = $"episode{i + 1}";
        return plate;
    }
}
