using Host;

[Pending("awakening heroes")]
public class uHeroInfos_Awake : QelUIScenelet
{
    public enum AwakeType { NormalAwake, MythologyAwake }

    /// <summary>An awakening that was asked for.</summary>
    public class RequestHeroAwakeInfo
    {
        public AwakeType awakeType;
        public long heroId;
        public long materialHeroId;
        public Action? hideCallback;
        public Action? callback;
    }
}
