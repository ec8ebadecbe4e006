using Host;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using static Kit;

/// <summary>Who led the party that has hurt the boss most so far; nothing before the first party is back.</summary>
public class GuildRaidBest : QelScenelet, ILook
{
    private const float HeroSize = 214, HeroWidth = HeroSize * 704 / 512, PictureHeight = 158;

    [Ui] private Image place_, hero_;
    [Ui] private QelText name_, damage_;

    Box ILook.Look() => Panel(
        Note("title").Center(),
        Place(Picture(out hero_).At(Alignment.LowerCenter, 0, -6, HeroWidth, HeroSize)).Before(out place_).Clipped().Height(PictureHeight),
        Row(Picture("cup", 28), Label(out name_).Grow(), Value(out damage_).Tint(Theme.Gold))).Tight();

    public void Show(List<UserParty> parties, List<GuildRaidPartyScore> scores)
    {
        var best = scores.Where(static score => score is { IsGameEnd: true, Score: > 0 }).MaxBy(static score => score.Score);
        var party = parties.Find(party => party.Id == best?.PartyId);
        var leader = party?.BattleProfiles?.Find(member => member.UserProfile?.Id == party.LeaderId)?.UserProfile;
        SceneObject.SetActive(leader is not null);
        if (leader is null) return;
        (name_.text, damage_.text) = (leader.Nickname.AsPlain(), Utill.GetNumericString(best!.Score));
        Looks.Show(hero_, PictureKinds.Presenter.Of("waving", leader.Image));
        Looks.ShowPlace(place_, GuildRaid.instance.Boss.Dungeon.DungeonResources, Looks.Undimmed);
    }
}
