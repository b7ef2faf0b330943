namespace Game.Events.PurchaseEvents;

/// <summary>The picture of a purchase event: its host among the raiders or the sheep, on the event's own ground.</summary>
public sealed class PurchaseEventScene : Widget
{
    private PurchaseEventSceneComponents Parts => field ??= PurchaseEventSceneComponents.Bind(this);

    public void Show(PurchaseEvent shown)
    {
        Parts.Ground.Show(shown.Ground);
        Parts.Flock.Active = shown.Terms.Type == ActivityTimeProxy.ActivityType.Sheep;
        Parts.Raiders.Active = !Parts.Flock.Active;
        Parts.Host.ShowRole(shown.Terms.HostRoleID);
        Parts.Host.Motion = Parts.Flock.Active ? "cheer" : "stomp";
    }
}
