using Host;
using static Kit;

/// <summary>What is told of a stage.</summary>
[Template("uis/kor/common/common_info_popup_dungeonstory")]
public partial class uTooltipPopup_DungeonStoryInfo : QelUIScenelet, ILook
{
    [Ui] private QelText dungeonStory_;

    public void Init(int dungeon) => dungeonStory_.text = DungeonTable.GetData(dungeon).DungeonDesc.zorLevelString();

    public void OnClose() => uTooltipPopup.CloseAround(this);

    Box ILook.Look() => Details(680, Corner(OnClose), Row(Paragraph(out dungeonStory_).Sized(Letters.Large).Center().Grow()).Pad(36, 4));
}
