using System.Text;
using System.Text.RegularExpressions;
using Qel.Logics;

public partial class uChatPreview : ISample
{
    void ISample.Fill() =>
        CurrentChatText =
            $"{Chat.GetChannelText(eChannelType.Guild)} Mossquill: Who brings a healer to the raid at eight? Two places are left, and the boss has a new trick";
}
