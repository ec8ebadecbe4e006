using Host;

[Pending("the result of a hero's growth")]
public class uHeroInfos_GrowthResult : UIBase
{
    public enum GrowthType { Evolution, Combine, Transcend, Awake, LimitTranscend }
}
