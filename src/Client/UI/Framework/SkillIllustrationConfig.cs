using System.Numerics;

/// <summary>Where the illustration of a hero stands; each illustrated hero has one.</summary>
public class SkillIllustrationConfig
{
    public const float defaultX = 0;
    public const float defaultY = 0;

    public Vector2 illustrationPos_;
    public float scale_ = 0.5f;
    public bool isSetting_;
    public Vector2 lobbyOrigin_;
    public float lobbyScale_ = 1;

    public bool IsSetting => isSetting_;
    public Vector2 GetPos() => illustrationPos_;
    public float GetScale() => scale_;
    public Vector2 GetLobbyPos() => lobbyOrigin_;
    public float GetLobbyScale() => lobbyScale_;
}
