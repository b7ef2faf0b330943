/// <summary>The weekly skyline trial.</summary>
public interface IDestroyBuildingMode
{
    /// <summary>Keeps this run's damage when it is the week's best, and reports the run.</summary>
    void RefreshHighestDamage();

    void ShowResult(Action onClose);

    void RequestRankData(Action onStored);
}
