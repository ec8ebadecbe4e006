/// <summary>Slows a unit down or speeds it up for a moment when its clip asks for that.</summary>
public class QelAniTimeEventManager : QelSingleton<QelAniTimeEventManager>
{
    public record struct AniTimeEventData(ZORBattleObject BattleObject, float LeftTime);

    private readonly List<AniTimeEventData> aniTimeEventDatas = [];

    public void Add(ZORBattleObject battleObject, float scale, float lifeTime)
    {
        Forget(battleObject);
        aniTimeEventDatas.Add(new(battleObject, lifeTime));
        if (QelTime.instance != null) QelTime.instance.SetEventTimeScale(scale, battleObject, QelTime.TimeScaleEvent.AniTimeEvent);
    }

    public void Remove(ZORBattleObject battleObject)
    {
        Forget(battleObject);
        // To the clock, no unit means every unit.
        if (battleObject != null && QelTime.instance != null)
            QelTime.instance.ClearEventTimeScale(battleObject, QelTime.TimeScaleEvent.AniTimeEvent);
    }

    protected override void OnFrame()
    {
        for (int i = aniTimeEventDatas.Count - 1; i >= 0; i--)
        {
            var data = aniTimeEventDatas[i];
            data.LeftTime -= QelTime.DeltaTime;
            if (data.LeftTime > 0) aniTimeEventDatas[i] = data;
            else Remove(data.BattleObject);
        }
    }

    private void Forget(ZORBattleObject battleObject)
    {
        for (int i = aniTimeEventDatas.Count - 1; i >= 0; i--)
            if (ReferenceEquals(aniTimeEventDatas[i].BattleObject, battleObject)) aniTimeEventDatas.RemoveAt(i);
    }
}
