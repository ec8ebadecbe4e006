public partial class uMasterySkillInfo : ISample
{
    object ISample.Parameter() => new MasteryInfo { GroupId = Logic.GetFellowShipSkillGroupList()[0].groupId, Low = 1 };
}
