/*
 * Returns SkillHeros through a method, with no filter or copy added here.
 */
using SkillHero = Qel.Objects.Mastery.SkillHero;

namespace Qel.Logics;

public partial class Seal
{
    public List<SkillHero> GetSkillHeros() => SkillHeros;
}
