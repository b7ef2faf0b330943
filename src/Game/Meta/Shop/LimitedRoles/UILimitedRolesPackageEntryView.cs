namespace Game.Meta;

/// <summary>The main screen's button for the guest heroes; with several open, they take turns on it.</summary>
public sealed class UILimitedRolesPackageEntryView : EntranceEntry
{
    private const int SecondsPerGuest = 5;

    protected override bool IsAvailable => Guests.OpenPackages.Count > 0;

    protected override string Icon => Guest.promotionRes;

    protected override long SecondsLeft => Guests.SecondsLeft(Guest);

    protected override bool HasRedpoint => Guests.HasRedpoint(Guest);

    private static LimitedRolesPackageSystem Guests => LimitedRolesPackageSystem.GetInstance();

    private static LimitedRolesPackageTableData Guest =>
        Guests.OpenPackages[(int)(TimeHelper.GetTimeStamp() / SecondsPerGuest % Guests.OpenPackages.Count)];

    protected override void OnTap()
    {
        if (IsAvailable)
        {
            OpenView(new UILimitedRolesPackageModel(Guest.id) { ignorePopupQueue = true });
        }
    }
}
