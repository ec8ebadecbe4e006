/*
 * Tests the review questions of ReviewManager by answering its popups one after another, with 30
 * steps before each for the popup to appear. A counter in place of the browser tells how often the
 * store was opened.
 */
using Client.Tests.UI;
using DesignConfig;
using Host;

namespace Client.Tests.Account;

public class ReviewTests : WindowWorld
{
    private static uPopupCommon? Question => SceneObject.FindAll<uPopupCommon>().FirstOrDefault(static popup => popup.IsOpen && popup.IsShow);

    /// <summary>
    /// "no" to the first question settles the matter, and so does a visit to the store. Only "yes
    /// no", which puts off the visit, leads to a question at the next request.
    /// </summary>
    [Theory]
    [InlineData("no", 0, false)]
    [InlineData("yes no", 0, true)]
    [InlineData("yes yes", 1, false)]
    public void Only_who_has_put_the_store_off_is_asked_again(string answers, int visits, bool askedAgain)
    {
        EditionConfig.Config.review_url = "https://store.example/qel";
        int opened = 0;
        Browser.Opener = _ => opened++;
        AOS_Surpport.ReviewManager.RequestReview("GearGacha");
        foreach (string answer in answers.Split(' '))
        {
            Step(30);
            if (answer == "yes") Question!.OnConfirm(); else Question!.OnCancel();
        }
        Step(30);
        AOS_Surpport.ReviewManager.RequestReview("GearGacha");
        Step(30);
        Assert.Equal((visits, askedAgain), (opened, Question != null));
    }
}
