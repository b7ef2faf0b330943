/*
 * Shows one square of the road from its stored state. Show can be called again and again on the
 * same widget: it compares what was shown before with the new state, then overwrites it, and so
 * knows when a house has just been built or has grown. ShowBuilding adds what only houses have and
 * celebrates such a change. The press and bonus animations are started from outside, by
 * ManorBoard.
 */
using static Game.Modes.Manor.ManorItemLogicType;

namespace Game.Modes.Manor;

/// <summary>A square as it is seen: its tile on the road and, for a plot, the lot behind it with the sign or the house.</summary>
public sealed class ManorItem : Widget
{
    private const float HighBonusTop = -62;
    private const float LowBonusTop = 78;

    /// <summary>
    /// Null until the first Show, which has to come before anything that reads LotCell.
    /// </summary>
    public RTSManorItem Square { get; private set; } = null!;

    /// <summary>The cell behind the road on which a plot's house stands.</summary>
    public (int X, int Y) LotCell => Square.Direction is "L" or "R" ? (Square.X - 1, Square.Y) : (Square.X, Square.Y - 1);

    private ManorItemComponents Parts => field ??= ManorItemComponents.Bind(this);

    public void Show(RTSManorItem square)
    {
        var (kind, isHouse) = (square.Kind(), square.Kind() == ManorItemLogicType.Building);
        // Both comparisons need the old Square and the old level text, so they must stay above the
        // assignment. This one sees a plot replaced by another object that is a house.
        var isNewHouse = isHouse && Square is not null && Square.Kind() == BaseBuilding;
        // The same object may have changed in place, so the text on the badge serves as memory of
        // the last level. It also catches a plot that became a house without a new object, since
        // its badge has not shown that level yet.
        var hasGrown = isHouse && Square == square && Parts.Level.Text != LevelText(square);
        (Square, Name, LocalPosition) = (square, $"Square{square.X}_{square.Y}", ManorMap.GetCellCenterWorld(square.Cell()));
        // The emblem and the square's name give way to the rival's face and nickname when a rival
        // is found.
        var rival = ManorProxy.CurrentStorageHelper.GetChallengeTargetPlayerData(square.ChallengeTargetUID);
        var isPlot = isHouse || kind == BaseBuilding;
        var sign = isPlot ? Rows<CollectionGroupTableData>.Get(square.CollectionID).Icon : square.Look().BuildingSceneIcon;
        Parts.Tile.Color = Color.Parse(square.Look().Tint);
        Parts.Emblem.Show(sign);
        Parts.Emblem.Active = !isPlot && rival == null;
        Parts.Rival.Active = rival != null;
        Parts.Lot.Active = isPlot;
        // The lot is positioned relative to this square, so the square's own position is taken
        // off. LotCell already reads the new Square here.
        Parts.Lot.LocalPosition = ManorMap.GetCellCenterWorld(LotCell) - LocalPosition;
        Parts.ForSale.Active = kind == BaseBuilding;
        Parts.Constellation.Show(sign);
        Parts.House.Active = Parts.Output.Active = Parts.LevelBadge.Active = isHouse;
        Parts.Caption.Active = !isPlot;
        Parts.Caption.Rich = rival == null;
        Parts.Caption.Text = rival != null ? NickName.Literal(rival.NickName) : Localization.Format(square.Look().BuildingNameKey);
        Parts.Bonus.Active = square.SuperDoubling > 1;

        // On two sides of the board the next square's rent begins at the upper right corner.
        Parts.Bonus.Top = square.X is 0 or ManorMap.Last ? LowBonusTop : HighBonusTop;
        // A house shows its own factor, other squares show it times the current odds: a factor of
        // 2 at odds of 3 reads +2 on a house and +6 elsewhere.
        Parts.BonusText.Text = $"+{square.SuperDoubling * (isHouse ? 1 : ManorSystem.GetInstance().ODDS)}";
        if (rival != null)
        {
            Parts.Rival.Show(rival.Look(), withVipBadge: false);
        }

        if (isHouse)
        {
            ShowBuilding(isNewHouse || hasGrown);
        }
    }

    public void PlayPressAnimation()
    {
        // A quick second press first finishes the running tween, so that two of them never pull at
        // the same position.
        Parts.Top.KillTweens(complete: true);
        Parts.Top.LocalPosition = new Vector2(0, 14);
        Parts.Top.TweenLocalY(0, 0.35f).WithEase(Ease.OutBack);
    }

    /// <summary>Keeps the multiplier out of sight until it has flown in.</summary>
    public void AwaitBonus(float seconds) => Parts.Bonus.PopIn(from: 0, delay: seconds);

    private static string LevelText(RTSManorItem building) => Localization.Format("通用keyLv", building.GetLevel());

    private void ShowBuilding(bool celebrates)
    {
        var output = ManorHelper.TryGetArriveOutput(Square);
        Parts.House.Figure = Square.Look().BuildingSceneIcon;
        // Written only after Show has compared the old text; hasGrown depends on it at the next
        // call.
        Parts.Level.Text = LevelText(Square);
        Parts.Amount.Text = UIHelper.FormatAmount(output.ID, output.Amount);
        UIHelper.SetCoinIcon(Parts.Coin, output.ID);
        Parts.Guards.Show(Square.GetRoles(), (guard, roleID) => guard.Root.ShowRole(roleID));
        if (celebrates)
        {
            Parts.House.PopIn(from: 0.3f);
            Parts.Party.Play();
            SoundManager.GetInstance().PlayOneshotSound("hammer");
        }
    }
}
