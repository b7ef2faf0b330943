/*
 * Shows a team's PvP power as the role store's total, next to the player's capacity and a
 * multiplier summed from each hero's factor times growth.
 */
namespace Game.Roles;

/// <summary>A team's PvP power, with the capacity and the factor that it is made of.</summary>
public sealed class TeamPower : Image
{
    private TeamPowerComponents Parts => field ??= TeamPowerComponents.Bind(this);

    public void Show(IReadOnlyList<int> team)
    {
        var store = RoleProxy.GetInstance();
        var multiplier = team
            .Select(id => store.GetPvpPowerExtra(id, store.GetRolePormotionLevel(id)))
            .Sum(part => part.Factor * part.Growth);
        // An empty team sums to zero, which leaves just the final power on show.
        Parts.Capacity.Active = Parts.Multiplier.Active = multiplier != 0;
        Parts.Capacity.Text = UIHelper.FormatAmount(Player.GetInstance().PVPFightingCapacity);
        Parts.Multiplier.Text = FormattableString.Invariant($"x {multiplier:F2}");
        Parts.FinalPower.Text = UIHelper.FormatAmount(store.GetAllPvpPower(team));
    }
}
