using Host;

/// <summary>A chain of bones that swings. A template names only its first bone.</summary>
public sealed record Model_DBoneInfo(
    string boneName_,
    float pow_ = 0.2f,
    float elasticity_ = 0.05f,
    float stiffness_ = 0.7f,
    float Inert_ = 0.5f
)
{
    public static Model_DBoneInfo Parse(string text) => new(text);

    public BoneSpring ToSpring() => new(boneName_, pow_, elasticity_, stiffness_, Inert_);
}
