/*
 * Lets other code reach the scene object that carries the image.
 */
using Host;

public partial class uBattleUltimateSkillIllustration
{
    public SceneObject ImageObject => image_.SceneObject;
}
