public partial class uGuildPopup_ChangeClass : ISample
{
    object ISample.Parameter() => SampleGuild.Join().UserList![^1];
}

public partial class uGuildPopup_PassMaster : ISample
{
    void ISample.Fill() => Init("Mossquill", null);
}
