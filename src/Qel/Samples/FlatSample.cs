using System.Numerics;
using Host;

namespace Qel.Samples;

static class FlatSample
{
    public static void Fill(DrawList list)
    {
        list.Clear();
        Add(new() { Kind = DrawKind.Image, Area = new(0, 0, 1280, 720), Upper = Color.Hex("4A8FE0"), Lower = Color.Hex("FFE9C8") });
        string[] panels = ["window", "popup", "card", "glass", "pill", "amber", "teal", "neutral", "danger", "tab", "tab-on", "grade4"];
        for (int i = 0; i < panels.Length; i++)
            Add(new() { Kind = DrawKind.Sliced, Image = "panel/" + panels[i], Area = new(30 + i % 4 * 310, 540 - i / 4 * 140, 280, 110), Upper = Color.White, Lower = Color.White });
        for (int i = 0; i < panels.Length; i++)
            Text(panels[i] + " 모험 출발 " + i, 50 + i % 4 * 310, 590 - i / 4 * 140, 14 + i * 2, i % 2 == 0);
        Text("드문 글자도: 햏 쀍 갂 걍 뷁 숌 꽯 — 모두 보임 The quick brown fox", 40, 180, 20, true);
        Text("작은 글씨도 또렷하게 보여야 합니다. 보상 수령 12:34", 40, 150, 14, false);
        for (int i = 0; i < 4; i++)
            Add(new() { Kind = DrawKind.Filled, Way = i == 3 ? FillWay.Radial : (FillWay)i, Fill = .7f, Image = "panel/amber", Area = new(40 + i * 120, 30, 100, 100), Upper = Color.White, Lower = Color.White });
        for (int i = 0; i < 3; i++)
            Add(new() { Kind = DrawKind.Image, Image = "particle/" + (i == 0 ? "glow" : i == 1 ? "rune" : "spark"), Place = Matrix3x2.CreateRotation(.3f, new(600 + i * 130, 80)), Additive = i == 0 ? 0 : 1, Area = new(540 + i * 130, 20, 120, 120), Clip = new(560, 30, 330, 80), Upper = Color.Yellow, Lower = Color.Red });

        void Text(string text, float x, float y, float size, bool outline) => Add(new()
        {
            Kind = DrawKind.Text, Text = text, TextLength = text.Length, FontSize = size, Area = new(x, y, 0, size), Upper = Color.Hex("FFF6B8"), Lower = Color.Hex("FFB45A"),
            Outline = outline ? Color.Hex("1B1533") : default, OutlineWidth = 2,
        });
        void Add(DrawItem item)
        {
            if (item.Place == default) item.Place = Matrix3x2.Identity;
            list.Add(item);
        }
    }
}
