using System.Numerics;
using Host;

/// <summary>Something that a movement does at one of its frames.</summary>
[Pending("the events of movements")]
public class ClipEvent
{
    [Set] public string prefabName_ = "default";
    [Set] public bool isStuckOnCharacter_ = true;
    [Set] public eModelBone targetBone_;
    [Set] public Vector3 offSet_;
    [Set] public Vector3 RotationOffSet_;
    [Set] public float scaleOffSet_ = 1;
}
