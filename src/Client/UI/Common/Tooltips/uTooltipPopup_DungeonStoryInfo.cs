using Host;

/// <summary>What is told of a stage.</summary>
[Template("uis/kor/common/common_info_popup_dungeonstory", Frame.Bare, Width = 620, Height = 300)]
public class uTooltipPopup_DungeonStoryInfo : QelUIScenelet, IDesigned, ISample
{
    [Ui] private QelText dungeonStory_;

    public void Init(int dungeon) => dungeonStory_.text = DungeonTable.GetData(dungeon).DungeonDesc.zorLevelString();

    [Click]
    public void OnClose() => uTooltipPopup.CloseAround(this);

    void IDesigned.Design()
    {
        TooltipLooks.Panel(SceneObject, nameof(OnClose));
        dungeonStory_.Fill(SceneObject, 44, 40, 44, 40);
        Looks.Write(dungeonStory_, TextRole.Label, 20);
    }

    void ISample.Fill() => Init(11101);
}
