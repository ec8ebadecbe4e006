using System.Text;
using System.Text.RegularExpressions;
using Qel.Logics;

public partial class uChatPreview : ISample
{
    void ISample.Fill() =>
        CurrentChatText =
            $"{Chat.GetChannelText(eChannelType.Guild)} Mossquill: 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16, 17, 18";
}
