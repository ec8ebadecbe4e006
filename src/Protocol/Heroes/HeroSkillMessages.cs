/*
 * Raises a hero's skills, manages its potentiality skills and adds mastery skills. A potentiality
 * skill is acquired through HeroSkillUpReq, and the change and reset requests then work on it by
 * SkillId. Hero.Potentiality keeps all that were learned, while those in use stand in Skills.
 */
using Halvex;

namespace Qel.Shared;

/// <summary>Raises a skill, or acquires and raises a potentiality skill.</summary>
[Message(206)]
public partial class HeroSkillUpReq : Request
{
    public partial long HeroId { get; set; }
    public partial int SkillId { get; set; }
    /// <summary>
    /// A target and not a number of steps: to take a skill from level 3 to level 5, send 5.
    /// </summary>
    public partial int SkillLevel { get; set; } // the level wanted
}

[Message(207)]
public partial class HeroSkillUpResp : Response
{
    public partial long HeroId { get; set; }
    public partial List<Skill>? Skills { get; set; }
    public partial int Cost { get; set; }
    public partial int ResItems { get; set; } // skill stones used up
}

[Message(208)]
public partial class HeroPotentialityChangeReq : Request
{
    public partial long HeroId { get; set; }
    /// <summary>
    /// Subtract 1 before using it as a list index: slot 1 is index 0.
    /// </summary>
    public partial sbyte SlotId { get; set; } // counted from 1
    public partial int SkillId { get; set; }
}

[Message(209)]
public partial class HeroPotentialityChangeResp : Response
{
    public partial long HeroId { get; set; }
    public partial sbyte SlotId { get; set; }
    public partial int SkillId { get; set; }
    public partial short SkillLevel { get; set; }
    public partial int Cost { get; set; }
}

[Message(210)]
public partial class HeroPotentialityResetReq : Request
{
    public partial long HeroId { get; set; }
    public partial int SkillId { get; set; }
}

[Message(211)]
public partial class HeroPotentialityResetResp : Response
{
    public partial long HeroId { get; set; }
    public partial int SkillId { get; set; }
    public partial short SkillLevel { get; set; }
    public partial int Cost { get; set; }
    public partial Rewards? Rewards { get; set; }
}

[Message(272)]
public partial class AddMasterySkillReq : Request
{
    /// <summary>
    /// The request has no HeroId, so it does not tie the mastery skill to a hero.
    /// </summary>
    public partial int SkillCode { get; set; }
    public partial int Group { get; set; }
}

[Message(273)] public partial class AddMasterySkillResp : Response;
