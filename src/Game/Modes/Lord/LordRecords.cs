namespace Game.Modes.Lord;

/// <summary>The game's side of the lord records. The server's rows lack part of the look, which is filled in here.</summary>
public static class LordRecords
{
    extension(SlavePlayerInfo player)
    {
        public OperationData GetTotalCoin() => (OperationData)player.TotalCoin;

        /// <summary>The main level that the player has reached.</summary>
        public string GetInfo() => new StageRank { StageId = player.StageId }.GetInfo();

        public void FixInfo(ServerRank row)
        {
            var picture = player.HeadIconUrl;
            player.TakeLook(row);
            player.HeadIconUrl = picture;
            player.Uid = row.Uid ?? player.Uid;
            player.FightPower = row.FightPower ?? player.FightPower;
            player.StageId = (row as StageRank)?.StageId ?? player.StageId;
        }

        public void FixLordInfo(SlavePlayerInfo? lord)
        {
            if (lord != null)
            {
                (player.LordUid, player.LordName, player.LordPower) = (lord.Uid, lord.NickName, lord.FightPower);
            }
        }
    }

    extension(LordSlaveInfo relation)
    {
        public void FixData_My() => relation.Fix(StageRank.GetMyInfo());

        /// <summary>For another player's relation; their stage stays as the server sent it.</summary>
        public void FixData_Other(ServerRank row) => relation.Fix(new ServerRank(row));

        private void Fix(ServerRank row)
        {
            relation.SelfInfo.FixInfo(row);
            relation.SelfInfo.FixLordInfo(relation.LordInfo);
            relation.SlaveInfo.ForEach(slave => slave.FixLordInfo(relation.SelfInfo));
        }
    }
}
