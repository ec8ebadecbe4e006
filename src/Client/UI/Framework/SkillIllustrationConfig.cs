using System.Numerics;

/// <summary>Where the illustration of a hero stands; each illustrated hero has one.</summary>
public partial class SkillIllustrationConfig
{
    public Vector2 illustrationPos_;
    public float scale_ = 0.5f;
    public Vector2 lobbyOrigin_;
    public float lobbyScale_ = 1;

    public Vector2 GetPos() => illustrationPos_;
    public Vector2 GetLobbyPos() => lobbyOrigin_;
    public float GetLobbyScale() => lobbyScale_;
}
