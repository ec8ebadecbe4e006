/*
 * Moves a shader property of a renderer over time, in two ways. ChangeProperty<T> fades on demand:
 * its subclasses supply Value and Between, and their fade methods lead to ChangeColor, which keeps
 * one fade running at a time. RendererShaderControl instead works its value out from the time
 * since it was enabled, in each frame.
 */
using System.Collections;
using Host;
using Rendering;

/// <summary>Fades one property of its body. A speed is in fades a second; -1 is its own, and 0 sets the value without calling
/// back.</summary>
public abstract class ChangeProperty<T>(ShaderConstant.Type property) : QelScenelet
{
    [Set] protected ShaderConstant.Type propertyName_ = property;
    [Set] private float speed_ = 2;

    private StepTask? fade;

    protected Renderer Body => GetComponent<Renderer>()!;
    protected abstract T Value { get; set; }

    /// <summary>
    /// A time of 0 becomes 100 fades a second, which is over in one step if the frame lasts 10 ms
    /// or more.
    /// </summary>
    public static float TimeToSpeed(float fadeTime) => fadeTime == 0 ? 100 : 1 / fadeTime;

    /// <summary>
    /// A reciprocal undoes itself, so one formula serves both ways: speed 4 gives 0.25 s, and 0.25
    /// s gives 4.
    /// </summary>
    public static float SpeedToTime(float fadeSpeed) => TimeToSpeed(fadeSpeed);

    public void ChangeColor(T to, float fadeSpeed, Action? complateCall)
    {
        if (fade is not null) StopTask(fade);
        // Apart from -1 and 0 the speed must be positive, as the loop ends only when change
        // reaches 1. A new fade starts from the present Value, so replacing one midway makes no
        // jump.
        if (fadeSpeed == 0) Value = to;
        else fade = StartTask(CoFadeObject(Value, to, fadeSpeed == -1 ? speed_ : fadeSpeed, complateCall));
    }

    protected abstract T Between(T from, T to, float share);

    private IEnumerator CoFadeObject(T from, T to, float speed, Action? done)
    {
        for (float change = 0; change < 1;)
        {
            // The cap makes the last value exactly the target: at speed 2, frames of 0.2 s give
            // 0.4, 0.8 and 1.
            change = MathF.Min(change + speed * QelTime.DeltaTime, 1);
            Value = Between(from, to, change);
            yield return null;
        }
        // Comes after the last yield, so the target value has been set for a frame before the
        // callback runs.
        done?.Invoke();
    }
}

public sealed class ChangeColorProperty() : ChangeProperty<Color>(ShaderConstant.Type.TintColor)
{
    [Set] private Color fadeInColor_ = Color.White, fadeOutColor_ = Color.White with { A = 0 };

    protected override Color Value
    {
        // Must choose the same route as the setter, because a fade reads its starting value here.
        get => propertyName_ == ShaderConstant.Type.TintColor ? Body.Tint : Body.GetColor(ShaderConstant.GetID(propertyName_));
        set
        {
            if (propertyName_ == ShaderConstant.Type.TintColor) Body.Tint = value;
            else ShaderConstant.SetColor(Body, propertyName_, value);
        }
    }

    public void SetFadeColor(Color fadeInColor, Color fadeOutColor) => (fadeInColor_, fadeOutColor_) = (fadeInColor, fadeOutColor);
    public void FadeInColor() => ChangeFadeInColor(-1, null);
    public void FadeOutColor() => ChangeFadeOutColor(-1, null);
    public void ChangeFadeInColor(float fadeSpeed, Action? complateCall) => ChangeColor(fadeInColor_, fadeSpeed, complateCall);
    public void ChangeFadeOutColor(float fadeSpeed, Action? complateCall) => ChangeColor(fadeOutColor_, fadeSpeed, complateCall);

    protected override Color Between(Color from, Color to, float share) => Color.Lerp(from, to, share);
}

public sealed class ChangeFloatProperty() : ChangeProperty<float>(ShaderConstant.Type.DissolveFactor)
{
    [Set] private float maxValue_ = 1, minValue_;

    protected override float Value
    {
        get => ShaderConstant.GetFloat(Body, propertyName_);
        set => ShaderConstant.SetFloat(Body, propertyName_, value);
    }

    public void FadeInColor() => ChangeMaxValue(-1, null);
    public void FadeOutColor() => ChangeMinValue(-1, null);
    public void ChangeMaxValue(float fadeSpeed, Action? complateCall) => ChangeColor(maxValue_, fadeSpeed, complateCall);
    public void ChangeMinValue(float fadeSpeed, Action? complateCall) => ChangeColor(minValue_, fadeSpeed, complateCall);

    protected override float Between(float from, float to, float share) => float.Lerp(from, to, share);
}

/// <summary>Each time it is shown, one property of its body goes from a value to another, after a wait.</summary>
public sealed class RendererShaderControl : Component
{
    [Set] private ShaderConstant.Type type_ = ShaderConstant.Type.DissolveFactor;
    [Set] private float onenable_value_, cutoff_ = 1, speed_ = 1, wait_time_;

    private float pre_time_;

    protected override void OnEnabled()
    {
        pre_time_ = 0;
        Show();
    }

    protected override void OnFrame()
    {
        pre_time_ += Clock.Delta;
        Show();
    }

    private void Show()
    {
        // Here the speed is in units of the property a second. During the wait the product is
        // negative and clamps to 0, which holds the first value. From 1 to 0 at speed 2 after 0.5
        // s, the value at 0.75 s is 0.5.
        float way = cutoff_ - onenable_value_, gone = Math.Clamp((pre_time_ - wait_time_) * speed_, 0, MathF.Abs(way));
        if (GetComponent<Renderer>() is { } body) ShaderConstant.SetFloat(body, type_, onenable_value_ + MathF.CopySign(gone, way));
    }
}
