namespace Game.Modes.Manor;

/// <summary>A rung of the ladder of battles at the manor house.</summary>
[Table("manor_buildingchallenge")]
public sealed record ManorBuildingChallenge(int ID, int LevelID, int DropID)
{
    /// <summary>The next rung; the last is offered again once it is beaten.</summary>
    public static ManorBuildingChallenge Offered => Rows<ManorBuildingChallenge>.Get(
        Math.Min(ManorProxy.CurrentStorageHelper.GetChallengedLevel() + 1, ManorHelper.GetMaxChallengeLevel()));

    /// <summary>Pays the rung for the action of this landing.</summary>
    public DropResult Pay(CurrencyObtainPass pass)
    {
        ManorProxy.CurrentStorageHelper.SetAction();
        MSG_MANOR_CHALLENGE_SUCCESS.Post();
        return DropSystem.GetInstance().Drop(DropID, pass);
    }
}
