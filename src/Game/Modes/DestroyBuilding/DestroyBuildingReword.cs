namespace Game.Modes.DestroyBuilding;

/// <summary>A damage chest: what is in it, the damage that opens it, and whether it was opened. A tap on a reached one claims it.</summary>
public sealed class DestroyBuildingReword : Widget
{
    private static DestroyBuildingSystem Trial => DestroyBuildingSystem.GetInstance();

    private DestroyBuildingRewordComponents Parts => field ??= DestroyBuildingRewordComponents.Bind(this);

    public void Open(SkyLinePointInfo chest)
    {
        var isDue = Trial.CanClaim(chest);
        Name = $"Chest{chest.level}";
        Parts.Card.Show(DropSystem.GetInstance().GetPossibleDrop(chest.RewardIDs).Items[0]);
        (Parts.Card.IsClaimed, Parts.Card.IsChosen, Parts.Card.OpensTips) = (Trial.IsClaimed(chest), isDue, !isDue);
        Parts.Dot.ActiveValue = isDue;
        Parts.Goal.Text = chest.Damage.ToString(0);
        Parts.Card.Clicked.Set(() =>
        {
            if (Trial.GetReword(chest) is { } reward)
            {
                UICommonTools.ShowRewards(reward);
            }
        });
    }
}
