public partial class uGuildPopup_ChangeClass : ISample
{
    /// <summary>
    /// Feeds both windows from the sample guild, where the player becomes the first member and the
    /// last one is changed.
    /// </summary>
    object ISample.Parameter()
    {
        var members = SampleGuild.Join().UserList!;
        members[0].UserId = Qel.Logics.User.MyId;
        return members[^1];
    }
}

public partial class uGuildPopup_PassMaster : ISample
{
    void ISample.Fill() => Init(SampleGuild.Join().UserList![1], null);
}
