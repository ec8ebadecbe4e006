public partial class uUserinfoDetail : ISample
{
    void ISample.Fill() => userCode_.text = "2231887";
}
