using System.Numerics;
using Host;
using Qel.Shared;

/// <summary>The place behind a whole page, in its own light across the screen, with whoever the page is about.</summary>
public class PageBackdrop : WindowBackdrop
{
    /// <summary>A boss is seen from below, and nearly as high as his page.</summary>
    private const float BossDistance = 6.2f, BossEye = 1.1f, BossHeight = 2.18f, Wide = 4, Largest = 1.5f, Turned = 42;

    /// <summary>Degrees that the camera goes around a boss, so that the landmark of his hall is seen beside him.</summary>
    private const float AroundBoss = -9;

    private const string Radiant = "xsummontreasure";

    private readonly ExclusiveStage ownStage = new();
    private float swing;
    private SceneObject? flag;
    private Transform? thing;
    private SceneObject? display;
    private float sway;
    private (Vector3 At, float Facing)[] company = [];

    protected override bool Moves => true;

    protected override float Swing => swing;

    /// <summary>For the look of a page. What lies below takes no touches.</summary>
    /// <param name="ground">Where the feet are seen, counted to the right and upwards from the middle of the screen.</param>
    /// <param name="room">How tall somebody may be.</param>
    /// <param name="width">How wide a group may be.</param>
    public static PageBackdrop Behind(
        Vector2 ground,
        float room = BossHeight,
        float distance = BossDistance,
        float height = BossEye,
        float width = Wide
    )
    {
        var behind = Box.Backdrop("hall");
        behind.AddComponent<Image>().Color = Color.Clear;
        var hall = behind.AddComponent<PageBackdrop>();
        hall.Leave(ground, new(width, room), distance, height);
        return hall;
    }

    /// <summary>The order's hall behind a page, seen from before its dais.</summary>
    public static PageBackdrop OfOrder(Vector2 ground)
    {
        const float Before = 6.4f, Eye = 1.3f, Tall = 1.82f, Narrow = 24;
        var hall = Behind(ground, Tall, Before, Eye);
        hall.lens = Narrow;
        return hall;
    }

    /// <summary>The window below would be seen in the hall, so it hides as long as this one is open.</summary>
    public void Cover(eUIType below) => ownStage.Take(UIManager.GetUI(below));

    protected override void OnDisabled()
    {
        ownStage.GiveBack();
        base.OnDisabled();
    }

    /// <summary>A hero in the hall of his tier.</summary>
    public void ShowHero(UnitSkinTable looks) => ShowPeople(SHeroInfoView.HallOf(looks), looks.Index);

    /// <summary>Something that hovers over the dais, in the light.</summary>
    /// <param name="name">Of a prop.</param>
    /// <param name="rise">How high its origin is.</param>
    /// <param name="sway">How many degrees it turns to each side.</param>
    /// <param name="shine">The effect that lights it.</param>
    public void ShowThing(
        string name,
        float size,
        float rise,
        Color light,
        float sway = Turned,
        string hall = Looks.Stage,
        string shine = Radiant
    )
    {
        const float Glow = 2;
        Show(hall);
        if (display != null) Destroy(display);
        display = new SceneObject("display", Stage);
        var lit = new SceneObject("shine", display) { Layer = (int)eLayer.Enemy }.AddComponent<Effect>();
        lit.Path = shine;
        lit.Length = 4;
        lit.Loop = true;
        lit.Tint = light;
        lit.Transform.LocalScale = new(Glow);
        lit.Play();
        var shown = new SceneObject(name, display) { Layer = (int)eLayer.Enemy };
        shown.AddComponent<ModelRenderer>().Model = "prop/" + name;
        (thing, this.sway) = (shown.Transform, sway);
        (thing.LocalPosition, thing.LocalScale) = (new(0, rise, 0), new(size));
    }

    /// <summary>The empty dais.</summary>
    public void ShowDais(string hall = Looks.Stage)
    {
        Show(hall);
        if (display != null) Destroy(display);
        (display, thing) = (null, null);
    }

    protected override void OnFrame()
    {
        const float SwayTime = 6;
        if (thing != null) thing.LocalAngles = new(0, sway * MathF.Sin(Clock.Time / SwayTime * MathF.Tau), 0);
    }

    public void ShowBoss(RaidBoss boss)
    {
        bool isRaid = boss.Dungeon.eDungeonType is DungeonType.Raid or DungeonType.Guild_Raid or DungeonType.WorldRaid;
        (Side, swing) = isRaid ? (-1, AroundBoss) : (1, 0);
        Show(boss.Dungeon.DungeonResources, boss.Skin.Index);
    }

    /// <param name="skins">What those who stand there look like, the first in the middle.</param>
    public void ShowPeople(string place, params int[] skins) => Show(place, skins);

    /// <summary>Several people who stand about the place.</summary>
    /// <param name="spots">Where each of them stands, and where he looks.</param>
    public void ShowCompany(string place, (Vector3 At, float Facing)[] spots, params int[] skins)
    {
        company = spots;
        Show(place, skins);
    }

    /// <summary>The flag of a guild behind those who are there.</summary>
    public void RaiseFlag(GuildImage emblem, Vector3 at, float size)
    {
        if (flag != null) Destroy(flag);
        flag = new SceneObject("flag", Stage);
        (flag.Transform.LocalPosition, flag.Transform.LocalScale) = (at, new(size));
        Add("pole", Color.White);
        Add($"cloth_{emblem.BackGroundType}", uGuildEmblem.ColorOf(emblem.BackGroundColor));
        Add($"trim_{emblem.BackGroundType}", Color.White);
        // The symbol shines by itself, and light that is squared has the colour that was chosen.
        var symbol = uGuildEmblem.ColorOf(emblem.SymbolColor);
        Add($"symbol_{emblem.SymbolType}", symbol * symbol);

        void Add(string part, Color colour)
        {
            var body = new SceneObject(part, flag) { Layer = (int)eLayer.Enemy }.AddComponent<ModelRenderer>();
            (body.Model, body.Tint) = ("prop/" + part, colour);
        }
    }

    public void LowerFlag()
    {
        if (flag != null) Destroy(flag);
        flag = null;
    }

    /// <summary>The first stands before the others, who are at his left and right by turns.</summary>
    protected override IEnumerable<Vector3> Places(int count)
    {
        const float Farthest = 1.7f, Back = 0.3f;
        if (company.Length >= count)
        {
            foreach (var (at, _) in company.Take(count)) yield return at;
            yield break;
        }
        float step = MathF.Min(Farthest, room.X / Math.Max(1, count));
        for (int i = 0; i < count; i++)
        {
            int place = (i + 1) / 2 * (i % 2 == 0 ? 1 : -1);
            yield return new(place * step * Side, 0, MathF.Abs(place) * Back * Side);
        }
    }

    protected override float Facing(int index, Vector3 at) => index < company.Length ? company[index].Facing : base.Facing(index, at);

    /// <summary>Fits a body into its room, with horns and hat.</summary>
    protected override float SizeOf(KnightObject body, ModelData data)
    {
        float crown = data.usedMeshRenderer_.Max(static part => part.Crown);
        return MathF.Min(body.GetTableScale() * Largest, room.Y / ((crown > 0 ? crown : data.crown_) + data.hover_));
    }
}
