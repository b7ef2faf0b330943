namespace Game.Modes.Manor;

/// <summary>What the manor asks the server for.</summary>
public static class ManorNetWorkHelper
{
    private static FightData Power => Player.GetInstance().PVPFightingCapacity;

    /// <summary>Rivals for the challenge squares.</summary>
    public static void Request_matchmanor(Action<ManorMatch_response> onReply) =>
        GameRequest.Look.Post("matchmanor", onReply, ("fightData", Power));

    /// <summary>Players whose looks the competitors may wear.</summary>
    public static void Request_getmanorrank(int count, Action<RankReply<ScoreRank>> onReply) =>
        GameRequest.Look.Post("getmanorrank", onReply, ("Count", count));

    /// <summary>A fight of the attacking team against a rival.</summary>
    public static void Request_manorchallenge(string targetUid, Action<ManorChallenge_response> onReply, Action onFailure)
    {
        var team = ManorProxy.CurrentStorageHelper.AttackRoleIDs;
        var request = new ManorChallenge_request
        {
            TargetUid = targetUid,
            FightData = Power,
            RoleDatas_attack = NetWorksPlayerDataHelper.GetRoleItemDatas(team),
            StoryFight = NetWorksPlayerDataHelper.GetPlayerFightInfo(),
            StoryPlayerInfo = NetWorksPlayerDataHelper.GetPlayerInfo(team),
        };
        GameRequest.Deed.Post("manorchallenge", onReply, onFailure, ("request", request));
    }
}
