using Host;

namespace Qel.Samples;

/// <summary>The town square: somebody who walks to where one clicks, a window with a list, a popup over it.</summary>
static class TownSample
{
    public static void Open()
    {
        BuiltIn.Add(Templates.Source);
        Templates.AddFrom(typeof(TownSample).Assembly);
        Captions.Source = static (owner, member) => Texts.GetValueOrDefault(member.Length > 0 ? owner + "." + member : owner);

        Stage.Open("town", new(.1f, 1.3f, -4.9f), new(.1f, 1.42f, 0), 34);
        WalkGround.Add(new WalkGround([new(-3.4f, -2.4f), new(3.6f, -2.4f), new(4.6f, 3), new(3.6f, 8), new(-1, 8), new(-3.6f, 5)]));
        var hero = Stage.Unit("hero?seed=420&class=knight&element=water", new(.62f, 0, 0), 184, "idle");
        hero.SceneObject.AddComponent<Walker>().Speed = 2.6f;
        hero.SceneObject.AddComponent<Stroller>();

        var canvas = new SceneObject("canvas", ui: true);
        canvas.AddComponent<Canvas>();
        canvas.AddComponent<Raycaster>();
        Show<TownScreen>(canvas);
        Sounds.Play("bgm/town", volume: .5f, loop: true);
    }

    public static T Show<T>(SceneObject on) where T : Component
    {
        Sounds.Play("ui/open");
        return Templates.Get<T>().Copy(on).GetComponent<T>()!;
    }

    private static Dictionary<string, string> Texts { get; } = new()
    {
        ["TownScreen.OnNotices"] = "알림판", ["TownScreen.OnHeroes"] = "영웅", ["HeroWindow.title"] = "영웅 Heroes",
        ["NoticeBoard.title"] = "알림판 Notices", ["NoticeBoard.OnClose"] = "닫기",
        ["NoticeLetter.title"] = "소식", ["NoticeLetter.OnThanks"] = "고마워요",
    };
}
