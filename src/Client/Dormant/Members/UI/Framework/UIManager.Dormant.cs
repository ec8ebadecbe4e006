using Host;

public partial class UIManager
{
    public static void CloseUIAll()
    {
        CloseUIAll(eUILayer.layer0);
        CloseUIAll(eUILayer.layer_block);
        CloseUIAll(eUILayer.layer_always);
    }

    public Transform? PoolParent => poolParent_;

    /// <summary>The window that was opened last.</summary>
    public static UIBase? GetTopUI() => UILayerSystem.GetTopItem();

    /// <summary>Seconds until a gauge that takes so long for each whole run has come from a value to another, which may lie several runs
    /// ahead.</summary>
    public float CalCulateTime(float curValue, float endValue, float initTime)
    {
        float step = Clock.UnscaledDelta > 0 ? Clock.UnscaledDelta : 1f / 60;
        float total = 0, before = 0, elapsed = 0, stretch = (1 - curValue) * initTime;
        while (endValue >= 0)
        {
            elapsed += step;
            total += step;
            if (elapsed >= stretch) return total;
            if (float.Lerp(curValue, endValue, elapsed / stretch) < 1) continue;
            endValue = endValue - 1;
            curValue = 0;
            stretch = initTime;
            elapsed = 0;
            before = total;
        }
        return before;
    }
}
