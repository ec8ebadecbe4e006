using System.Numerics;
using Host;

/// <summary>An effect that a skill's action shows.</summary>
public class SkillActionEffect
{
    [Set] public string effectName = "";
    [Set] public bool isStuckOnCharacter;
    [Set] public eModelBone targetBone;
    [Set] public Vector3 offSet;
    [Set] public Vector3 RotationOffSet;
    [Set] public float scaleOffSet;
}
