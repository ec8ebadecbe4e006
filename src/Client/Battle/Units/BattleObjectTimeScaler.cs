using Host;

[Pending("a unit's own time scale")]
public class BattleObjectTimeScaler
{
    [Pending("a unit's own time scale")]
    public void OnAddTimeScale(float scale) => Pending.Note();

    [Pending("a unit's own time scale")]
    public void OnRemoveTimeScale(float scale) => Pending.Note();

    [Pending("a unit's own time scale")]
    public void OnSetEventTimeScale(float scale, QelTime.TimeScaleEvent timeScaleEvent) => Pending.Note();

    [Pending("a unit's own time scale")]
    public void OnClearEventTimeScale(float scale, QelTime.TimeScaleEvent timeScaleEvent) => Pending.Note();
}
