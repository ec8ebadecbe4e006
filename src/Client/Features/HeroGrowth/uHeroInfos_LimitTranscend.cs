using Host;

[Pending("the last steps of transcending")]
public class uHeroInfos_LimitTranscend : UIBase
{
    public class RequestInfo
    {
        public long heroId;
        public long materialHeroId;
        public Action? successCallback;
        public Action? failCallback;
    }
}
