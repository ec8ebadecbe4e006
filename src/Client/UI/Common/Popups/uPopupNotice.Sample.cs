using Qel.Logics;

public partial class uPopupNotice : ISample
{
    object? ISample.Parameter()
    {
        Qel.Logics.Chat.instance.AddNotice(1015.zorLoginString());
        return null;
    }
}
