public partial class uMazeSkillSlot : ISample
{
    void ISample.Fill() => Init(2402);
}
