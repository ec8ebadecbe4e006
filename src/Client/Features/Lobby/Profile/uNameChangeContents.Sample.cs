public partial class uNameChangeContents : ISample
{
    void ISample.Fill() => Init(uNameChangeContents.ChangeType.UserNick);
}
