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
    private const float PictureWidth = 268, PictureHeight = 320, Bright = 1.35f, Dim = 1.05f;

    [Ui] private Image[] pictures_;
    [Ui] private QelText[] numbers_, names_;
    [Ui] private SceneObject[] covers_;

    private int episode_ = 1;

    public uEpisodeSelect() => layer_ = eUILayer.layer_popup;

    Box ILook.Look()
    {
        int worlds = Common.GetMaxWorld();
        (pictures_, numbers_, names_, covers_) = (new Image[worlds], new QelText[worlds], new QelText[worlds], new SceneObject[worlds]);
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
            Looks.ShowPlace(pictures_[world - 1], first.Icon, isClosed ? Dim : Bright, Looks.FairView);
            pictures_[world - 1].Grey = isClosed ? .22f : 0;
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

    private Box WorldPlate(int i)
    {
        var plate = Plate(
            Column(Space()).On("well").Width(PictureWidth).Height(PictureHeight).Before(out pictures_[i], name: "picture")
                .Over(Picture("lock", 48).As(out covers_[i], "cover"), Alignment.UpperRight, inset: 10),
            Heading(out numbers_[i], "number").Center(), Label(out names_[i], "name").Center()).Width(292).OnClick(OnSelectEpisode, i + 1);
        plate.Element.Name = $"episode{i + 1}";
        return plate;
    }
}
