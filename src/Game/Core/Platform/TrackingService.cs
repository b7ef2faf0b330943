using static Game.Core.AppTrackingTransparency;

namespace Game.Core;

/// <summary>A platform's own question whether the game may track the player. A desktop has none.</summary>
public class TrackingService
{
    public virtual bool NeedsRequest => false;

    public virtual void Request(Action<ATTrackingManagerAuthorizationStatus> answered)
    {
    }
}
