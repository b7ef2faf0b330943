/*
 * Init binds the item to its floor, adds the click handlers and creates the walkers, so it must
 * run once and before anything else. Show then repaints the whole floor for its lock state and
 * ends with the two narrower refreshes, which UICastleView also calls alone when a currency
 * changes or at short intervals.
 */
namespace Game.Home;

/// <summary>One floor of the castle on screen: a dark room behind a padlock, or a lit one with its walkers, count and button.</summary>
public sealed class UICastleItem : Widget
{
    private const float WalkerSpacing = 330;

    public CastleFloor Floor { get; private set; } = null!;

    private UICastleItemComponents Parts => field ??= UICastleItemComponents.Bind(this);

    public void Init(CastleFloor floor)
    {
        Floor = floor;
        Name = $"Floor{floor.ID}";
        var row = floor.Row;
        Parts.Art.Show(row.Background);
        Parts.Title.Key = row.NameKey;
        Parts.Corner.Show(row.Icon);
        UIHelper.SetImage(Parts.CoinIcon, row.CurrencyID > 0 ? CurrencyHelper.GetCurrencyIconName(row.CurrencyID) : "");
        Parts.Room.Clicked.Add(OnClick);
        Parts.Enter.Clicked.Add(OnClick);
        foreach (var (index, figure) in row.Walkers.Index())
        {
            // Walkers queue up to the left of the work place. With a WorkX of 500 they start at
            // 500, 170 and -160, the last of which the walker clamps to its left wall at 70.
            Parts.Walkers.Add().Root.Init(figure, row.WorkX, startX: row.WorkX - index * WalkerSpacing);
        }
    }

    public void Show()
    {
        var isUnlocked = Floor.IsUnlocked;
        Parts.Art.Color = isUnlocked ? Color.White : Theme.ColorOf("room-locked");
        Parts.Residents.Active = isUnlocked;
        Parts.Enter.Active = Parts.Corner.Active = isUnlocked;
        Parts.Locked.Active = !isUnlocked;
        Parts.LockText.Key = TableDatas.GetSystemUnlockTipsKey(Floor.Row.SystemID);
        RefreshCoinNum();
        RefreshState();
    }

    public void RefreshCoinNum()
    {
        var currency = Floor.Row.CurrencyID;
        Parts.CoinNum.Text = currency > 0 ? "x" + CoinProxy.GetInstance().GetCountStr(currency) : Floor.Note;
        // A floor with neither currency nor note has an empty text, and its plate is hidden.
        Parts.Count.Active = Floor.IsUnlocked && Parts.CoinNum.Text != "";
    }

    public void RefreshState()
    {
        // The button's Active stands for the lock state of the last Show, so Show must have run,
        // and a locked floor is never asked for its state.
        var isReady = Parts.Enter.Active && Floor.IsReady;
        Parts.Redpoint.ActiveValue = Parts.Enter.Active && Floor.HasRedpoint;
        Parts.Enter.Show(isReady ? "ui-btn-primary" : "ui-btn-secondary");
        Parts.Enter.Key = isReady ? "castle_ready" : Floor.Row.Key;
    }

    private void OnClick()
    {
        if (Floor.IsUnlocked)
        {
            Floor.Enter();
            return;
        }

        Parts.Padlock.Refuse();
        UICommonTools.ShowUnlockTips(Floor.Row.SystemID);
    }
}
