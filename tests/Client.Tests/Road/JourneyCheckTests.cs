/*
 * Checks that a Journey, a script of typed steps, fails when it should and says why. Tests add
 * steps of their own with InputScript.Define to cause a fault or hide a button, then run a short
 * script and look for the complaint in what Play returns.
 */
using Host;
using Journeys;
using Qel.Logics;

namespace Client.Tests.Road;

/// <summary>Journeys are worth only as much as what makes them fail.</summary>
public class JourneyCheckTests
{
    [Theory]
    [InlineData("an error", "Logged: broken")]
    [InlineData("a block", "Input has been blocked")]
    [InlineData("made-up gold", "GameMoney: believed 50007, fetched 50000")]
    [InlineData("an unanswered request", "No feature of the server answers RaidDungeonReq")]
    public void A_journey_fails_on(string fault, string complaint)
    {
        // Returning true ends the step at once, so what goes wrong has to be noticed by the
        // journey and not by the step.
        Host.Desktop.InputScript.Define("fault", _ => () =>
        {
            if (fault == "an error") Log.Error("broken");
            else if (fault == "a block") UIBlocking.On(false);
            else if (fault == "made-up gold") User.instance.ChangeResource(eResrouceType.Gold, 7, true);
            else Halvex.Extensions.Post(new Qel.Shared.RaidDungeonReq());
            return true;
        });
        // A block becomes a fault by lasting, hence the long wait.
        using var journey = new Journey(["start newcomer", "fault", fault == "a block" ? "wait 40" : "wait 0"]);
        Assert.Contains(complaint, journey.Play());
    }

    [Theory]
    [InlineData("faded")]
    [InlineData("outside")]
    [InlineData("covered")]
    public void A_journey_doesnt_see_what_is(string hidden)
    {
        Host.Desktop.InputScript.Define("hide", _ => () =>
        {
            var button = Host.Desktop.ScreenElements.Find("OnAdventure")[0];
            if (hidden == "faded") button.GetOrAddComponent<CanvasGroup>().Alpha = 0;
            else if (hidden == "outside") button.Rect.AnchoredPosition += new System.Numerics.Vector2(5000, 0);
            else
            {
                // The sheet is added last under the same parent and so covers the button. It lets
                // the pointer through, which means that being pressable is not enough to count as
                // seen.
                var sheet = new SceneObject("sheet", button.Transform.Parent!.SceneObject, ui: true);
                sheet.Rect.Fill();
                sheet.AddComponent<Image>().RaycastTarget = false;
            }
            return true;
        });
        using var journey = new Journey(["start newcomer", "see OnAdventure", "hide", "see OnAdventure 1"]);
        Assert.Contains("line 4, 'see OnAdventure 1'", journey.Play());
    }

    [Fact]
    public void What_lies_under_a_window_cant_be_pressed_and_the_failure_names_what_can()
    {
        using var journey = new Journey(["start newcomer", "press options", "see uGameOption", "", "press options 1"]);
        Assert.Matches("(?s)line 5, 'press options 1'.*To be pressed:.*tabToggles4", journey.Play());
    }
}
