using System.Numerics;
using Host;
using Qel.Shared;

/// <summary>Where a guild meets: its strongest members are at the table and by the fire, and the master stands before them.</summary>
internal static class GuildHall
{
    private const string Place = "hallfireside", Host = "m_bard_wood_404";
    private const int Gathered = 5;
    private const float FlagSize = 0.8f, FlagSizeAside = 0.96f;

    private static readonly Vector3 flag = new(2.72f, 0, 0.5f), flagAside = new(0.2f, 0, 1.8f);

    /// <summary>The master, two who talk over the meal, and one who warms himself.</summary>
    private static readonly (Vector3 At, float Facing)[] atHome =
    [
        (new(-0.05f, 0, -0.9f), 162), (new(1.75f, 0, 2.6f), 204), (new(-2.7f, 0, 3.95f), 202), (new(-3.85f, 0, 3.9f), 126),
    ];
    private static readonly (Vector3 At, float Facing)[] host = [(new(2.3f, 0, -2), 178)];
    private static readonly (Vector3 At, float Facing)[] beside = [(default, 176)];
    private static readonly (Vector3 At, float Facing)[] aside = [(new(1.19f, 0, -0.3f), 168), (new(1.73f, 0, 0.9f), 196)];

    private const string Bard = "m_bard_wood_404?carries=none";
    private const string Ranger = "m_ranger_wood_501?carries=none";

    /// <summary>Members below a title bring bread and apples for all; see <see cref="Kit.WithPopupScene"/>.</summary>
    public const string Crown = Place + "/content:" + Bard + "+bringing:m_guard_light_104?carries=basket_bread_apple_biscuit"
        + "+thing:goods_chest_coin+bringing:m_guard_fire_106?carries=crate_apple_herb+rejoicing:" + Ranger;

    /// <summary>Members who show their banner.</summary>
    public const string Bannermen = Place
        + "/hosting:m_knight_wood_103?carries=flag+thing:guildbanner+greeting:m_lancer_water_204?carries=flag";

    /// <summary>The hall behind a box with words at its foot; it stays empty until <see cref="Gather"/> fills it.</summary>
    public static Box InHall(this Box front, out Image hall, float dusk = 130)
    {
        front.Before(out hall);
        hall.Color = Color.Clear;
        Looks.Dusk(hall.SceneObject, dusk, 0.8f);
        return front;
    }

    /// <summary>The empty hall behind what leaves much of a page free.</summary>
    public static Box BeforeHall(this Box front, float light = 1, PictureKind? view = null) =>
        front.Before(Place, light, view ?? PictureKinds.LandmarkAtRight);

    /// <summary>The hall behind a whole page.</summary>
    public static PageBackdrop Behind() =>
        PageBackdrop.Behind(ground: new(-304, -64), room: 1.62f, distance: 9.6f, height: 1.9f, width: 4.7f);

    /// <summary>Empties the hall of people and flag: the page brings its own.</summary>
    public static void Leave(this PageBackdrop hall)
    {
        hall.Leave(new(-304, -64), new(4.7f, 1.62f), 9.6f, 1.9f);
        hall.ShowPeople(Place);
        hall.LowerFlag();
    }

    /// <summary>Who has no guild yet is received by its bard, before the fire.</summary>
    public static void Receive(this PageBackdrop hall)
    {
        hall.Leave(new(-304, -64), new(4.7f, 1.42f), 9.6f, 1.9f);
        hall.LowerFlag();
        hall.ShowCompany(Place, host, FigureBesidePage.SkinOf(Host));
    }

    /// <summary>Somebody beside a sheet that leaves so much of a wide screen free.</summary>
    public static void Accompany(this PageBackdrop hall, int skin)
    {
        hall.Leave(new(628, -262), new(2, 2.16f), 6.4f, 1.25f);
        hall.LowerFlag();
        hall.ShowCompany(Place, beside, skin);
    }

    /// <summary>The members at home, around the master and below the flag.</summary>
    /// <param name="isAside">Only few, near to the eye at its left, where a sheet leaves them room.</param>
    public static void Gather(this PageBackdrop hall, GuildRecord? guild, bool isAside = false)
    {
        if (isAside) hall.Leave(new(-713, -240), new(1.5f, 1.5f), 7.4f, 1.6f);
        else hall.Leave(new(-304, -64), new(4.7f, 1.62f), 9.6f, 1.9f);
        var spots = isAside ? aside : atHome;
        hall.ShowCompany(Place, spots, [
            .. (guild?.UserList ?? [])
                .OrderByDescending(one => (one.UserId == guild!.MasterUserId, one.BattlePoint))
                .Select(static one => one.Image)
                .Where(static image => UnitSkinTable.table_.FindData(image) is not null)
                .Distinct()
                .Take(spots.Length),
        ]);
        if (guild is null) return;
        GuildImage emblem = default;
        emblem.SetGuildImage(guild.Image);
        hall.RaiseFlag(emblem, isAside ? flagAside : flag, isAside ? FlagSizeAside : FlagSize);
    }

    /// <param name="members">None while they aren't known.</param>
    public static void Gather(this Image hall, GuildBrief guild, IEnumerable<GuildUserBase>? members)
    {
        List<string> models = [];
        foreach (var member in (members ?? []).OrderByDescending(one => (one.UserId == guild.MasterUserId, one.BattlePoint)))
        {
            if (models.Count == Gathered) break;
            if (UnitSkinTable.table_.FindData(member.Image) is not { } skin || models.Contains(skin.Model)) continue;
            if (models.Count % 2 == 0) models.Add(skin.Model); else models.Insert(0, skin.Model);
        }
        hall.Color = models.Count == 0 ? Color.Clear : Color.White;
        if (models.Count > 0) hall.Sprite = PictureKinds.Crowd.Of($"{Place}/{string.Join('+', models)}");
    }
}
