using Host;
using Qel.Shared;

/// <summary>Where a guild meets: its strongest members stand around the master.</summary>
internal static class GuildHall
{
    private const string Place = "hall_maps";
    private const int Gathered = 5;

    /// <summary>Nothing while nobody is known.</summary>
    public static Sprite? PictureOf(GuildBrief guild, IEnumerable<GuildUserBase>? members)
    {
        List<string> models = [];
        foreach (var member in (members ?? []).OrderByDescending(one => (one.UserId == guild.MasterUserId, one.BattlePoint)))
        {
            if (models.Count == Gathered) break;
            if (UnitSkinTable.table_.FindData(member.Image) is not { } skin || models.Contains(skin.Model)) continue;
            if (models.Count % 2 == 0) models.Add(skin.Model); else models.Insert(0, skin.Model);
        }
        return models.Count == 0 ? null : new Sprite($"portrait/crowd/{Place}/{string.Join('+', models)}", new(384, 240));
    }
}
