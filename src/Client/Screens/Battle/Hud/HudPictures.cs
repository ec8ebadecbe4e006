using Host;
using Qel.Consts;

/// <summary>The pictures of a hero in battle, by the icon of its skin. What is missing is logged, and nothing is shown in its
/// place.</summary>
internal static class HudPictures
{
    private const string ASSET_PATH = "hero_images/";

    public static Sprite? Portrait(int icon) => Load(icon.ToString(), "battlehero") ?? Load(HeroConst.HeroDefaultIcon, "battlehero");
    public static Sprite? Figure(int icon) => Pool.PoolAgent.GetUltimateSkillImageSpawn(icon) ?? Load(icon.ToString(), "dialogue");
    public static Sprite? Strip(int icon) => Pool.PoolAgent.GetActiveSkillImageSpawn(icon) ?? Load(icon.ToString(), "activeskill");

    public static void ShowPicture(this Image image, Sprite? picture) => (image.Sprite, image.Enabled) = (picture, picture is not null);

    private static Sprite? Load(string icon, string kind)
    {
        string path = $"{ASSET_PATH}{icon}/{kind}";
        if (UIManager.instance!.QelResource.LoadAsset(path)?.obj is Texture picture) return picture.ToSprite();
        QelDebug.LogError($"{kind} is not exist image! [ fileName : {path} ]");
        return null;
    }
}
