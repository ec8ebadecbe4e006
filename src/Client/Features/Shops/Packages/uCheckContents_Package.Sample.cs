public partial class uCheckContents_Package : ISample
{
    void ISample.Fill() => Init();
}
