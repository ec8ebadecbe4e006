using Host;

/// <summary>The bloom of a scene's camera.</summary>
public class QelBloom : Bloom
{
    [Set] public Settings settings = Settings.defaultSettings;

    public override float Threshold => settings.thresholdGamma;
    public override float Intensity => MathF.Max(0, settings.intensity);

    protected override void OnEnabled() => Enabled = QelImageEffectHelper.IsSupported(this);

    public struct Settings
    {
        /// <summary>As the picture has it, not as light adds up.</summary>
        public float threshold;
        public float intensity;

        public static Settings defaultSettings => new() { threshold = 5, intensity = 0.05f };

        public float thresholdGamma { readonly get => MathF.Max(0, threshold); set => threshold = value; }
    }
}
