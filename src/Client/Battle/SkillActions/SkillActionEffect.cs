using System.Numerics;
using Host;

/// <summary>An effect and a sound that go with a skill's action.</summary>
public class SkillActionEffect
{
    /// <summary>Stands for none.</summary>
    public const string DefaultName = "default";

    [Set] public string effectName = DefaultName, soundName = DefaultName;
    [Set] public bool isStuckOnCharacter = true;
    [Set] public eModelBone targetBone;
    [Set] public Vector3 offSet, RotationOffSet;
    [Set] public float scaleOffSet = 1;
    [Set] public bool isRandomVolume, isRandomPitch;
    [Set] public float soundVolumeMin = 1, soundVolumeMax = 1, soundPitchMin = 1, soundPitchMax = 1;

    public bool HasEffect => effectName is not ("" or DefaultName);
    public bool HasSound => soundName is not ("" or DefaultName);
}
