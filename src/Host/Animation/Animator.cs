namespace Host;

public readonly record struct AnimatorState(string Name, float NormalizedTime, float Length, bool Loop)
{
    public bool Is(string name) => Name == name;
    public int Hash => Animator.Hash(Name);
}

/// <summary>
/// The clock of a body's movements. Each layer plays one state, with a transition from the one
/// before; states are clips unless the machine names another clip for them. Timed events of a clip
/// call operations on this object, window or not.
/// </summary>
public sealed class Animator : Component
{
    private static readonly List<Animator> all = [];

    private readonly List<AnimatorLayer> layers = [new()];
    private readonly Dictionary<string, float> values = [];
    private Dictionary<string, ClipInfo>? own;

    [Set] private float speed = 1;
    [Set] private string prefix = "";
    [Set] private AnimatorController? controller;
    [Set] private bool unscaled;

    public float Speed { get => speed; set => speed = value; }

    /// <summary>Put before each state's name to find its clip, as "hero/".</summary>
    public string Prefix { get => prefix; set => prefix = value; }

    /// <summary>Says where the clips are, unless that is left to the body.</summary>
    public AnimatorController? Controller
    {
        get => controller;
        set
        {
            controller = value;
            if (value is { Prefix.Length: > 0 }) prefix = value.Prefix;
        }
    }

    public bool Unscaled { get => unscaled; set => unscaled = value; }

    public int LayerCount => layers.Count;

    /// <summary>Raised for each timed event, before the operation of its name is called.</summary>
    public event Action<ClipEvent>? ClipEventPassed;

    public static int Hash(string name) => string.GetHashCode(name, StringComparison.Ordinal);

    public void Play(string state, int layer = 0, float normalizedTime = 0) => Layer(layer).Start(state, ClipOf(state), normalizedTime, 0);

    public void CrossFade(string state, float seconds, int layer = 0, float normalizedTime = 0) =>
        Layer(layer).Start(state, ClipOf(state), normalizedTime, seconds);

    /// <summary>A clip of this body alone, for the state of its name. It holds over what <see cref="Clips"/> knows.</summary>
    public void Learn(ClipInfo clip) => (own ??= [])[clip.Name] = clip;

    public bool HasState(string state) => own?.ContainsKey(state) == true || Clips.Has(prefix + state);

    /// <summary>The state that plays; its length is the clip's length divided by the speed, unless that is 0.</summary>
    public AnimatorState Current(int layer = 0) => Layer(layer).Describe(speed);

    /// <summary>The state that a transition leads to, or the current one without a transition.</summary>
    public AnimatorState Next(int layer = 0) => Layer(layer).Describe(speed);

    public void SetLayerWeight(int layer, float weight) => Layer(layer).Weight = weight;

    public void SetValue(string name, float value) => values[name] = value;
    public float GetValue(string name) => values.GetValueOrDefault(name);

    /// <summary>Moves on by so many seconds; by 0 it makes a new state visible at once.</summary>
    public void Advance(float seconds)
    {
        for (int i = 0; i < layers.Count && !Destroyed; i++) layers[i].Advance(seconds * speed, this);
    }

    /// <summary>For the drawing side: what to mix.</summary>
    public AnimatorLayer Layer(int index)
    {
        while (layers.Count <= index) layers.Add(new AnimatorLayer());
        return layers[index];
    }

    private ClipInfo ClipOf(string state) => own?.GetValueOrDefault(state) ?? Clips.Find(prefix, state);

    internal void Fire(ClipEvent e)
    {
        ClipEventPassed?.Invoke(e);
        object? argument = e.Text.Length > 0 ? e.Text : e.Number != 0 ? e.Number : null;
        if (e.Name.Length > 0 && !Destroyed) SceneObject.Send(e.Name, argument);
    }

    protected override void OnEnabled() => all.Add(this);
    protected override void OnDisabled() => all.Remove(this);

    internal static void RunAll()
    {
        for (int i = 0; i < all.Count; i++) all[i].Advance(all[i].unscaled ? Clock.UnscaledDelta : Clock.Delta);
    }

    internal static void Clear() => all.Clear();
}
