/*
 * Holds the title window's timed effects: the age grade that appears late, the cover that fades
 * away and the blinking call to touch.
 */
using System.Collections;
using Host;
using Qel;

public partial class LoginMainSpriteAction
{
    private IEnumerator CoShowGrade()
    {
        foreach (var image in gradeImages_) image.CrossFadeAlpha(0, 0);
        yield return null;
        yield return Util.WaitForSeconds(1);
        // The others stay at 0. The current one is fully visible about two seconds after the
        // start.
        gradeImages_[Language].CrossFadeAlpha(1, FadeTime);
    }

    private IEnumerator CoUncover(float fadeTime)
    {
        cover_.SceneObject.SetActive(true);
        yield return null;
        cover_.CrossFadeAlpha(0, fadeTime);
    }

    /// <summary>The call to touch the screen comes and goes.</summary>
    private IEnumerator CoBlink()
    {
        float passed = 0;
        for (bool fading = true; ;)
        {
            passed += Clock.Delta;
            // Alpha stays within 0 and 1, because passed is set back before it is used. At 0.4
            // seconds it is 0.6 while fading and 0.4 while returning.
            if (passed >= 1)
            {
                passed = 0;
                fading = !fading;
            }
            touchGroup_.Alpha = fading ? 1 - passed : passed;
            yield return null;
        }
    }
}
