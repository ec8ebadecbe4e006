using DesignConfig;
using Host;

namespace AOS_Surpport
{
    /// <summary>Asks on some occasions how the player likes the game and offers him to say so in the store.</summary>
    public static class ReviewManager
    {
        private const string step1_saveKey = "AOS_Review_Step1", step2_saveKey = "AOS_Review_Step2";
        private const int Like = 1300201, Store = 1300202, Yes = 1050026, No = 1050025, Later = 1300203;

        /// <summary>Where players of this edition can review the game; empty when nowhere.</summary>
        private static string Page => GlobalDataConfig.Config.resourceLocalizeType_ switch
        {
            eResourceLocalizeType.kor => EditionConfig.Config.review_url,
            eResourceLocalizeType.twn => EditionConfig.Config.review_url_tw,
            eResourceLocalizeType.jpn => EditionConfig.Config.review_url_jp,
            _ => "",
        };

        /// <summary>Not on an occasion on which the player has said no, or has gone to the store.</summary>
        public static void RequestReview(string code)
        {
            if (Page.Length == 0 || HasAnswered(step2_saveKey, code) || HasAnswered(step1_saveKey, code)) return;
            Ask(Like, No, yes =>
            {
                if (yes) RequestReview_Step2(code);
                else QelPlayerPrefs.SetString($"{step1_saveKey}_{code}", "false");
            });
        }

        public static void RequestReview_Step2(string code)
        {
            if (HasAnswered(step2_saveKey, code)) return;
            Ask(Store, Later, yes =>
            {
                if (!yes) return;
                QelPlayerPrefs.SetString($"{step2_saveKey}_{code}", "true");
                Browser.Open(Page);
            });
        }

        private static bool HasAnswered(string step, string code) => QelPlayerPrefs.GetString($"{step}_{code}", "").Length > 0;

        private static void Ask(int question, int no, Action<bool> answered) =>
            Dialog.Ask(question, () => answered(true), () => answered(false), confirm: Yes, cancel: no);
    }
}

namespace iOS_Surpport
{
    /// <summary>Asks nothing: that system does it by itself.</summary>
    public static class ReviewManager
    {
        public static void RequestReview(string code) { }
    }
}
