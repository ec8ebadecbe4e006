using System.Numerics;
using Host;

/// <summary>A character's model: its named points and how it stands in each scene.</summary>
[Pending("character models")]
public class ModelData : QelScenelet
{
    public SceneObject? ChildModel;
    public ZORBattleObject? BattleObject;
    public Vector3 HeadRotationTarget;

    [Pending("character models")]
    public Transform this[eModelBone bone]
    {
        get
        {
            Pending.Note();
            return Transform;
        }
    }
}
