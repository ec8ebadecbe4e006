using Host;

[Pending("the show of a growth")]
public class uCombineDirection : UIBase
{
    public enum ContentsType { None, HeroCombine, EquipCombine, CostumeCombine }

    public enum GrowthType { Combine, Evolution, Transcend, Awake, LimitTranscend }
}
