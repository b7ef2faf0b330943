/*
 * Chains two questions through callbacks, consent first and tracking second, and hands goOn along
 * until the last callback calls it. Run only starts the chain: goOn may run before Run returns,
 * when the services answer at once, or much later.
 */
using static Game.Core.AppTrackingTransparency;

namespace Game.Core;

/// <summary>The questions about privacy that come before the game starts. No answer, and no failure, keeps the player out.</summary>
public static class ConsentStep
{
    public static void Run(Action goOn)
    {
        var consent = OutsideServices.Instance.Consent;
        consent.Initialize(AppSettings.Find("consent.settingsId") ?? "", OnReady, OnFailed);

        void OnReady(ConsentService.Status status)
        {
            // One flag alone is not enough; the default service reports both false and goes
            // straight on to tracking.
            if (status is { BannerRequired: true, ShouldCollectConsent: true })
            {
                consent.ShowFirstLayer(() => AskForTracking(goOn));
                return;
            }

            AskForTracking(goOn);
        }

        void OnFailed(string reason)
        {
            Log.Warning($"The consent service did not start: {reason}");
            AskForTracking(goOn);
        }
    }

    private static void AskForTracking(Action goOn)
    {
        if (!NeedMakeRequest())
        {
            goOn();
            return;
        }

        // Listening comes before asking, since an answer given during the request would otherwise
        // be missed.
        AddAuthorizationStatusListener(OnAnswer);
        RequestATTAuthorization();

        void OnAnswer(ATTrackingManagerAuthorizationStatus status)
        {
            // The listener list outlives this step, so a later answer would call goOn again.
            RemoveAuthorizationStatusListener(OnAnswer);
            goOn();
        }
    }
}
