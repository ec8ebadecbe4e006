public partial class uTooltipPopup_DungeonStoryInfo : ISample
{
    void ISample.Fill() => Init(11101);
}
