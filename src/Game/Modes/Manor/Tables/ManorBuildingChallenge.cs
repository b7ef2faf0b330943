namespace Game.Modes.Manor;

/// <summary>A rung of the ladder of battles at the manor house.</summary>
[Table("manor_buildingchallenge")]
public sealed record ManorBuildingChallenge(int ID, int LevelID, int DropID)
{
    private const int TopLevelConfig = 342;

    /// <summary>The next rung; the last is offered again once it is beaten.</summary>
    public static ManorBuildingChallenge Offered =>
        Rows<ManorBuildingChallenge>.Get(Math.Min(ManorProxy.Period.ChallengeLevel + 1, BaseConfig.Int(TopLevelConfig)));

    /// <summary>Pays the rung for the action of this landing.</summary>
    public DropResult Pay(CurrencyObtainPass pass)
    {
        ManorProxy.Period.IsAction = true;
        MSG_MANOR_CHALLENGE_SUCCESS.Post();
        return DropSystem.GetInstance().Drop(DropID, pass);
    }
}
