/*
 * Blends from the profile saved by Backup, which has to be called first, so repeated steps don't
 * build on each other.
 */
namespace Rendering;

public partial class PostProcessUpdator
{
    private PostProcessProfile backup;
    public void Backup() => backup = Profile;

    public void UpdatePostProcessLerp(in PostProcessProfile target, float share) =>
        Profile = PostProcessProfile.Lerp(backup, target, share);
}
