namespace Game.Core;

/// <summary>Collects the player's consent to data processing where the law of their location asks for it.</summary>
public class ConsentService
{
    /// <summary>Calls exactly one of the two back, on the main thread.</summary>
    public virtual void Initialize(string settingsId, Action<Status> ready, Action<string> failed) =>
        ready(new Status(BannerRequired: false, ShouldCollectConsent: false));

    public virtual void ShowFirstLayer(Action dismissed) => dismissed();

    public readonly record struct Status(bool BannerRequired, bool ShouldCollectConsent);
}
