namespace Game.Home;

/// <summary>The player's hero on the map, who keeps to a stop however the list is laid out, and leaps from one to another.</summary>
public sealed class UIWorldMap_MapSpinePlayer : Widget
{
    private const float CrouchSeconds = 0.12f;
    private const float FlightSeconds = 0.8f;
    private const float JumpHeight = 300;

    private Widget? _from;
    private Widget? _to;
    private float _flown;

    private UIWorldMap_MapSpinePlayerComponents Parts => field ??= UIWorldMap_MapSpinePlayerComponents.Bind(this);

    /// <summary>Without a spot the hero is hidden; without a text, so is the badge above.</summary>
    public void StandOn(Widget? spot, string badge = "")
    {
        (_from, _to, _flown) = (spot, spot, 0);
        Active = spot != null;
        Parts.Figure.ShowRole(Player.GetInstance().CurrentRoleID);
        Parts.Badge.Active = badge != "";
        Parts.Place.Text = badge;
        Follow();
    }

    public Tween JumpTo(Widget spot)
    {
        _to = spot;
        Parts.Figure.PlayOnce("jump");
        UIManager.GetInstance().PlayOneShot("boing");
        return Tween.Value(0, 1, FlightSeconds, share => _flown = share).WithEase(Ease.Linear).WithDelay(CrouchSeconds).Unscaled()
            .OnComplete(Land);
    }

    protected override void Tick(float seconds) => Follow();

    private void Land()
    {
        Parts.Dust.Play();
        UIManager.GetInstance().PlayOneShot("step-heavy");
    }

    private void Follow()
    {
        if (_from != null && _to != null)
        {
            var lift = 4 * _flown * (1 - _flown) * JumpHeight;
            Position = Vector2.Lerp(_from.WorldRect.Center, _to.WorldRect.Center, _flown) - new Vector2(0, lift);
        }
    }
}
