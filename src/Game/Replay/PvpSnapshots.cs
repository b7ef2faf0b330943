namespace Game.Replay;

/// <summary>The game's side of a <see cref="PlayerInfo"/>.</summary>
public static class PvpSnapshots
{
    extension(PlayerInfo info)
    {
        /// <summary>The player's team as the field "playerInfo" of a fight request carries it.</summary>
        public static PlayerInfo GetMyInfo(List<int> roleIds)
        {
            Player.GetInstance().StorePropertyData();
            var mine = NetWorksPlayerDataHelper.GetPlayerInfo(roleIds);
            mine.RoleIds = roleIds;
            mine.RoleExps = roleIds.ConvertAll(RoleProxy.GetInstance().GetTotleExp);
            mine.SkillLevels = SystemsManager.GetInstance().skillmentSystem.ProxyLogic.GetSkillLevels();
            mine.FightData = Player.GetInstance().PVPFightingCapacity;
            mine.RoleInfo = [.. NetWorksPlayerDataHelper.GetRoleItemDatas(roleIds).Select(role => new RoleInfo { ItemData = role })];
            mine.FightInfo = NetWorksPlayerDataHelper.GetPlayerFightInfo();
            return mine;
        }

        public PlayerLook Look => PlayerLook.Of(info.Uid ?? "", info);

        /// <summary>The heroes' levels, worked out from their experience where the snapshot has none.</summary>
        public List<int> GetRoleLevels()
        {
            info.CheckNull();
            if (info.RoleLevelList is not { Count: > 0 })
            {
                info.RoleLevelList = [.. info.RoleIds.Select((_, place) => RoleTableDatas.GetInstance()
                    .GetLevelAndRemainingExp(info.RoleExps[place], info.RolePromotionLevels[place], isMainLevelRole: true).Level)];
            }

            return info.RoleLevelList;
        }
    }
}
