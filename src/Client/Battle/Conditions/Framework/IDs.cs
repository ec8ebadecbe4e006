using Qel.Shared;

namespace BattleSystem.Conditions.Actor;

/// <summary>A condition's id is the skill type of the hits that cause it.</summary>
[Qel.NumbersOf(typeof(SkillType))]
public static partial class IDs;
