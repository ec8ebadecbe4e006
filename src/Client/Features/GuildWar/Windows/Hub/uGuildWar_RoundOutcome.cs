using Host;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using static Kit;

/// <summary>Both guilds of a round that is over, each with its banner and what it has scored.</summary>
public class uGuildWar_RoundOutcome : QelUIScenelet, ILook
{
    private const float Banner = 84;

    [Ui] private Transform ours_, theirs_;
    [Ui] private QelText ourName_, theirName_, ourScore_, theirScore_;
    private uGuildEmblem? ourEmblem_, theirEmblem_;

    Box ILook.Look() => Row(
        Side(GuildLooks.Emblem(out ours_, Banner), Title(out ourScore_).Tint(WarLooks.Ours), Note(out ourName_)),
        Picture("sword", 34),
        Side(GuildLooks.Emblem(out theirs_, Banner), Title(out theirScore_).Tint(WarLooks.Theirs), Note(out theirName_))).Center();

    /// <param name="round">None, or one without an opponent, leaves nothing to show.</param>
    public void Show(GuildWarSeasonLog? round)
    {
        if (!this.ShowIf(round?.OpponentGuild is { GuildId: not 0 } && Guild.instance.MyGuildRecord is not null)) return;
        var (own, other) = (Guild.instance.MyGuildRecord!, round!.OpponentGuild!);
        uGuildEmblem.Show(ref ourEmblem_, ours_, own.Image);
        uGuildEmblem.Show(ref theirEmblem_, theirs_, other.Image);
        (ourName_.text, theirName_.text) = (own.Name.AsPlain(), other.Name.AsPlain());
        (ourScore_.text, theirScore_.text) = (Utill.GetNumericString(round.GuildScore), Utill.GetNumericString(other.Score));
    }

    private static Box Side(Box emblem, Box score, Box name) =>
        Column(Row(emblem).Center(), score.Center(), name.Center()).Flush().Width(126);
}
