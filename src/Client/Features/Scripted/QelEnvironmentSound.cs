using Host;

[Pending("the floor that a place names")]
public class QelEnvironmentSound : QelScenelet
{
    public enum FootStep { dirt, grass, ice, land, snow, swamp }

    public static FootStep FootStepType => FootStep.dirt;

    public static string GetFootStepName(FootStep footStep) => "commons/foot/foot_" + footStep;
}
