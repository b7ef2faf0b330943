namespace Game.Modes.StarryBase;

/// <summary>A made-up room for previews of the screens.</summary>
public static class StarrySamples
{
    private const int HeldSeconds = 9000;
    private const int MostGuards = 9;

    /// <summary>The player holds the first star and has been robbed; every third of the others is taken.</summary>
    public static UIModel? Room(Func<StarryBasePlayerInfoModel, UIModel>? modelOf)
    {
        var room = new RoomData { Result = eStarryBaseResultType.Success, RoomNum = 1 };
        var (now, fight) = (TimeHelper.GetTimeStamp_UTC(), SampleFight.Create());
        var guards = RoleTableDatas.GetInstance().RoleIDs.Take(MostGuards);
        foreach (var star in Rows<StarryStar>.All.Where(star => star.ID % 3 == 1))
        {
            var userId = star.ID == 1 ? User.UserID : $"{star.ID}";
            room.PlayerList[userId] = new StarryBasePlayerInfoModel
            {
                UserId = userId,
                NickName = fight.P2.NickName,
                StarID = star.ID,
                HoldStartTime = now - HeldSeconds,
                RoleFightData = fight.P2.FightData,
                RoleDatas_protect = [.. guards.Select(id => new ItemData { ItemId = id, PropLevel = star.ID })],
                StolenDatas = [new(now, "4", eStarryBaseResultType.Battle_Fail, star.ID, LostToken: 12, fight)],
            };
        }

        StarryBaseSystem.GetInstance().UpdateRoomData(room);
        return modelOf?.Invoke(room.PlayerList[User.UserID]);
    }
}
