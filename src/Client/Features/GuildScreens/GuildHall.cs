using Host;
using Qel.Shared;

/// <summary>Where a guild meets: its strongest members stand around the master.</summary>
internal static class GuildHall
{
    private const string Place = "hall_maps";
    private const int Gathered = 5;

    /// <summary>Members above a title; see <see cref="Kit.Crowned"/>.</summary>
    public const string Crown = Place + "/glad:m_guard_fire_106+waving:m_ranger_wood_501";

    /// <summary>The hall behind a box with words at its foot; it stays empty until <see cref="Gather"/> fills it.</summary>
    public static Box InHall(this Box front, out Image hall, float dusk = 130)
    {
        front.Before(out hall);
        hall.Color = Color.Clear;
        Looks.Dusk(hall.SceneObject, dusk, 0.8f);
        return front;
    }

    /// <summary>The empty hall behind what leaves much of a page free.</summary>
    public static Box BeforeHall(this Box front, float light = 1, string view = Looks.LargeView) =>
        front.Before(Place, light, view);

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
        if (models.Count > 0) hall.Sprite = new($"portrait/crowd/{Place}/{string.Join('+', models)}", new(384, 240));
    }
}
