using System.Collections;
using Host;
using Pool;

/// <summary>One kind of weather of a map. Its object carries the particles, a screen effect or both, and is hidden until its
/// turn.</summary>
public sealed class WeatherInfo : Component
{
    /// <summary>Seconds between the end of the weather before and its beginning.</summary>
    [Set] public float delayTime_;
}

/// <summary>The weather turns when a hero comes by.</summary>
public sealed class WeatherChanger : MapEventTrigger
{
    protected override void Fire(Transform hero)
    {
        if (WeatherManager.instance != null && WeatherManager.IsWanted) WeatherManager.instance.ChangeWeather();
    }
}

/// <summary>Shows the kinds of weather below it one after the other, where the camera looks. The last one stays.</summary>
public sealed class WeatherManager : QelSingleton<WeatherManager>
{
    private const int Footprints = 25;

    [Set] private bool bShowFootPrint;
    [Set] private float footPrintEffectScale_ = 1;

    private WeatherInfo[] weatherInfo_ = [];
    private int nowWeatherIdx_;

    public bool ShowFootPrint => bShowFootPrint;
    public float FootPrintEffectScale => footPrintEffectScale_;

    internal static bool IsWanted => GameOptionManager.instance != null && GameOptionManager.instance.GameOption.showWeather_;

    public void StartUp(bool bRestart)
    {
        if (IsWanted) SetWeather();
        if (!bRestart && bShowFootPrint && GlintManager.instance != null)
            ObjectExecutor.RegisterPoolAsync(PoolItem.Type.Effect, GlintManager.GetEffectTag(GlintManager.eEffectTag.RunIce), Footprints);
    }

    /// <summary>Back to the first weather, for a battle that begins anew.</summary>
    public void Init()
    {
        ResetNowWeather();
        nowWeatherIdx_ = 0;
        foreach (var changer in GetComponentsInChildren<WeatherChanger>(includeInactive: true)) changer.isChange = false;
    }

    public void ChangeWeather()
    {
        if (nowWeatherIdx_ + 1 >= weatherInfo_.Length) return;
        ResetNowWeather();
        StartTask(DelayChangeWeather(weatherInfo_[++nowWeatherIdx_].delayTime_));
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        weatherInfo_ = GetComponentsInChildren<WeatherInfo>(includeInactive: true);
        ResetNowWeather();
    }

    protected override void OnLateFrame()
    {
        if (weatherInfo_.Length > 0 && CameraManager.instance != null)
            weatherInfo_[nowWeatherIdx_].Transform.Position = CameraManager.instance.Transform.Position with { Y = 0 };
    }

    private IEnumerator DelayChangeWeather(float delay)
    {
        yield return new WaitSeconds(delay);
        SetWeather();
    }

    private void SetWeather()
    {
        if (weatherInfo_.Length > 0) weatherInfo_[nowWeatherIdx_].SceneObject.SetActive(true);
    }

    private void ResetNowWeather()
    {
        foreach (var weather in weatherInfo_) weather.SceneObject.SetActive(false);
    }
}
