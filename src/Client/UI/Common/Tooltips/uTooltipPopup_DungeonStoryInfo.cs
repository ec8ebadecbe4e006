using Host;
using static Kit;

/// <summary>What is told of a stage.</summary>
[Template("uis/kor/common/common_info_popup_dungeonstory")]
public partial class uTooltipPopup_DungeonStoryInfo : QelUIScenelet, ILook
{
    private const float SceneWidth = 256, WordsWidth = 300;

    [Ui] private QelText dungeonStory_;
    [Ui] private Image scene_;

    public void Init(int dungeon)
    {
        var stage = DungeonTable.GetData(dungeon);
        dungeonStory_.text = stage.DungeonDesc.zorLevelString();
        Looks.Show(scene_, PictureKinds.Scene.Of(stage));
    }

    public void OnClose() => uTooltipPopup.CloseAround(this);

    Box ILook.Look() => TooltipLooks.Remark(
        630,
        OnClose,
        Scene(out scene_, "meadow_green", SceneWidth),
        Paragraph(out dungeonStory_).Sized(Letters.Heading).Width(WordsWidth)
    );
}
