/*
 * The viewer is a frame of 640 by 360 that passes its calls on to the screen inside, which holds
 * the picture. SetTexture shows a picture and corrects its width, and Release drops and hides it.
 * Initialize does the same as Release, so the frame starts empty.
 */
using Host;
using static Kit;

/// <summary>Shows the picture of a boss without distorting it. No screen holds one yet.</summary>
[Template("uis/kor/lobby/dungeon_bossviewer")]
public partial class uDungeonBossViewer : Component, ILook
{
    [Ui] private uDungeonBossScreen dungeonBossScreen_;

    Box ILook.Look() => Layers(Widget(out dungeonBossScreen_)).Width(640).Height(360);

    public void Initialize() => dungeonBossScreen_.Release();

    public void SetTexture(string texture, int width, int height) => dungeonBossScreen_.SetTexture(texture, width, height);

    public void Release() => dungeonBossScreen_.Release();
}

public class uDungeonBossScreen : Component, ILook
{
    private const float ReferenceWidth = 1280, ReferenceHeight = 720;

    [Ui] private RawImage rawImage_;

    Box ILook.Look() => Layers(Place(out rawImage_).Hidden());

    public void SetTexture(string texture, int width, int height)
    {
        rawImage_.Texture = texture;
        rawImage_.SceneObject.SetActive(true);
        // Divides the picture's proportions by those of 1280 by 720 and leaves the height alone. A
        // picture of 720 by 720 gets 720 / 720 * 720 / 1280 = 0.5625 of the width. The height must
        // not be zero.
        Transform.LocalScale = new(ReferenceHeight / height * width / ReferenceWidth, 1, 1);
    }

    public void Release()
    {
        rawImage_.Texture = null;
        rawImage_.SceneObject.SetActive(false);
    }
}
