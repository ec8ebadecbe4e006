using Host;

[Pending("the chat window")]
public class uCommonChat : UIBase
{
    public eChannelType channelType_ = eChannelType.General;

    [Pending("the chat window")]
    public void SetChannel(byte channelType) => Pending.Note();
}
