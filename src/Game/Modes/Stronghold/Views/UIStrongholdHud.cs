/*
 * Shows one altar's state as a button that keeps its place above the garden. SetEntity hands it
 * the altar and refreshes it; after that Tick only moves it, so the amounts change with the next
 * Refresh.
 */
namespace Game.Modes.Stronghold;

/// <summary>Follows an altar on the screen and shows its store, or what it lacks.</summary>
public sealed class UIStrongholdHud : Button
{
    private static readonly Vector2 BelowTheAltar = new(0, 66);

    /// <summary>
    /// Null until SetEntity, which must run before the first Tick.
    /// </summary>
    private StrongholdLevel _level = null!;
    private StrongholdEntity _entity = null!;

    private UIStrongholdHudComponents Parts => field ??= UIStrongholdHudComponents.Bind(this);

    public void SetEntity(StrongholdLevel level, StrongholdEntity altar)
    {
        (_level, _entity, Name) = (level, altar, $"hud_{altar.id}");
        Parts.UnlockTip.Key = altar.Row.UnlockTip;
        Refresh();
    }

    public void Refresh()
    {
        var (stored, isFull) = (_entity.GetCoinValue(), _entity.IsFull());
        (Parts.Locked.Active, Parts.Unlocked.Active, Interactable) = (!_entity.unlocked, _entity.unlocked, _entity.unlocked);
        Parts.Level.Text = UIHelper.FormatLevel(_entity.level);
        Parts.TextCoin.Text = UIHelper.FormatAmount(stored);
        // Coins left behind by a recalled hero keep the store in view; the sign for adding a hero
        // appears once they are collected.
        Parts.Add.Active = !_entity.HaveTroop() && !stored.GreaterThanZero;
        Parts.Store.Active = !Parts.Add.Active;
        Parts.Full.Active = isFull && stored.GreaterThanZero;
        Parts.Debuff.Active = _entity.HaveDebuff();
        Parts.Progress.Active = _entity.HaveTroop();
        // A full store pins the bar to 1 without asking for the progress.
        Parts.Progress.Value = isFull ? 1 : _entity.GetProgress(TimeHelper.GetTimeStamp(true));
    }

    /// <summary>
    /// Passes a tap on the sign on as a tap on the whole button.
    /// </summary>
    protected override void OnBuilt() => Parts.Add.Clicked.Add(Clicked.Raise);

    protected override void Tick(float seconds)
    {
        base.Tick(seconds);
        Position = _level.GetWorldPosition(_entity.id) + BelowTheAltar;
    }
}
