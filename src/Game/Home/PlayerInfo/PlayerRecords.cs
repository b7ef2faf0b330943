/*
 * Builds player records and looks from local data, for the screens that show one player or set two
 * side by side. Own() gathers the local player's hero, title frame and power from several systems
 * into the same model type that other players' records use, so one drawing routine serves both.
 * Sample() fills that model with fixed ids for previews, and Look() cuts a model down to what
 * portraits and names need.
 */
namespace Game.Home;

/// <summary>The public records of players, as the info and comparison screens need them.</summary>
public static class PlayerRecords
{
    /// <summary>
    /// A missing Uid becomes an empty text here; the other fields pass through as they are.
    /// </summary>
    public static PlayerLook Look(this PvpPlayerInfoModel player) => new(
        player.Uid ?? "", player.NickName, player.HeadIconId, player.HeadIconUrl,
        player.HeadFrameId, player.NickNameColorId, player.VipLevel);

    /// <summary>What a comparison card shows of the player at this device.</summary>
    public static PvpPlayerInfoModel Own()
    {
        var roleID = Player.GetInstance().CurrentRoleID;
        return new PvpPlayerInfoModel
        {
            Uid = User.UserID,
            TitleFrameId = PlayerInfoProxy.GetInstance().TitleFrameID,
            FightPower = Player.GetInstance().GetCurrentFCV(),
            CurrentRole = new ItemData
            {
                ItemId = roleID,
                PropLevel = SystemsManager.GetInstance().roleSystem.GetRole_Level_Exp(roleID).Level,
                StarLevel = RoleProxy.GetInstance().GetRolePormotionLevel(roleID),
            },
        };
    }

    /// <summary>A made-up player for previews.</summary>
    public static PvpPlayerInfoModel Sample()
    {
        // One object serves as CurrentRole and as the head of Roles; Skip(2) then leaves out the
        // table's first two role ids.
        var hero = new ItemData { ItemId = 101, PropLevel = 32, StarLevel = 2 };
        return new PvpPlayerInfoModel
        {
            Uid = "1",
            NickName = Longest.NickName,
            HeadIconId = "1002",
            HeadFrameId = "2003",
            TitleFrameId = "3002",
            FightPower = Longest.Amount,
            CurrentRole = hero,
            Weapon = new PropData { PropId = 4005, PropLevel = 7 },
            Shield = new PropData { PropId = 5004, PropLevel = 6 },
            Roles = [hero, .. RoleTableDatas.GetInstance().RoleIDs.Skip(2).Select(id => new ItemData { ItemId = id, PropLevel = 20 })],
            Skills = [.. Enumerable.Range(2003, 6).Select(id => new PropData { PropId = id, PropLevel = 4 })],
            Partners = [.. Enumerable.Range(3001, 5).Select(id => new PropData { PropId = id, PropLevel = 5 })],
            Property = { Data = { ["101"] = Longest.Amount } },
        };
    }
}
