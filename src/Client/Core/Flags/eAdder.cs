/// <summary>Counters that one part of the game keeps for others.</summary>
public enum eAdder
{
    none,
    hero_exp_up, // experience items being applied
    hero_skill_event, // skills that darken the field
    hero_ultimate_skill, // cut scenes of ultimate skills
    ui_popup, // open popups
}
