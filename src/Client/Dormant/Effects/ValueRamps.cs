using Host;
using Rendering;

/// <summary>After a wait, one property of its body moves to a value. The kinds differ in the body that they are made for.</summary>
public abstract class Fx_Ramp<T>(float speed = 0) : Component where T : Renderer
{
    [Set] public ShaderConstant.Type _shader_value = ShaderConstant.Type.DissolveFactor;
    [Set] public float onenable_value, cutoff_value, value_Speed = speed, wait_time;
    [Set] public bool increse;

    private float value;

    protected override void OnEnabled() => Show(onenable_value);

    // The wait is over once and for all: shown again, it moves at once.
    protected override void OnFrame()
    {
        if ((wait_time -= Clock.Delta) > 0) return;
        float step = value_Speed * Clock.Delta;
        Show(increse ? MathF.Min(value + step, cutoff_value) : MathF.Max(value - step, cutoff_value));
    }

    private void Show(float now)
    {
        value = now;
        if (GetComponent<T>() is { } body) ShaderConstant.SetFloat(body, _shader_value, value);
    }
}

public sealed class Fx_Float_decrease : Fx_Ramp<SheetRenderer>;

public sealed class Fx_MeshRenderer_Ma : Fx_Ramp<Renderer>;

public sealed class Fx_SkinnedMeshRenderer_Ma : Fx_Ramp<ModelRenderer>;

public sealed class Fx_Trail_Deserve() : Fx_Ramp<LineRenderer>(speed: 1);
