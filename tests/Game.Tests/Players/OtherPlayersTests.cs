/*
 * Checks what the game keeps and sends about players: profiles of others fetched from the server,
 * and the player's own attributes and records. The first test drives overlapping requests through
 * a fake network and steps the host to let the answers in. The other two compare the live
 * attributes of the main role with what is sent or stored from them.
 */
namespace Game.Tests;

public sealed class OtherPlayersTests
{
    [Fact]
    public void ALateAnswerIsKeptForItsOwnPlayerAndLeavesTheOpenViewAlone()
    {
        using var rig = ArchiveRig.LoggedIn();
        using var network = new TestNetwork();
        UIManager.GetInstance().Init();
        List<string?> shown = [];
        List<bool> answers = [];
        MSG_PLAYER_INFO_REFRESH.Listen(SingletonManager.GameScope, info => shown.Add(info.pvpPlayerInfoModel?.Uid));

        // Both requests are under way before the host steps, so the answer for 7 arrives when 8 is
        // already wanted. Both callbacks get true, but the refresh message goes out for 8 alone.
        foreach (var uid in new[] { "7", "8" })
        {
            network.Overrides["showplayer"] = TestNetwork.Reply($$"""{"Uid":"{{uid}}"}""");
            PvpPlayerInfo.RequestWithCallBack(uid, RankType.Arena, answers.Add);
        }

        rig.Host.Step(3);
        Assert.Equal(["8"], shown);

        network.Overrides["showplayer"] = TestNetwork.Refusal;
        PvpPlayerInfo.RequestWithCallBack("7", RankType.Arena, answers.Add);
        // Player 7 is already kept, so no mask covers the screen while asking again; 9 is unknown
        // and waits behind one. The refusal still reaches both callbacks as false.
        Assert.False(UIManager.GetInstance().PanelIsOpen<UITopMaskView>());
        PvpPlayerInfo.RequestWithCallBack("9", RankType.Arena, answers.Add);
        Assert.True(UIManager.GetInstance().PanelIsOpen<UITopMaskView>());
        rig.Host.Step(3);
        Assert.Equal([true, true, false, false], answers);
    }

    [Fact]
    public void AFightIsSentEveryAttributeAsItIsNow()
    {
        using var game = TestGame.Boot();
        TestGame.PauseFight();
        var (live, hero) = (Player.GetInstance().MainRoleProperty!, Player.GetInstance().CurrentRoleID);

        // The second growth is one of the power of ten alone, the third one of the number.
        foreach (var (number, power) in new[] { (1.1f, 2), (1.1f, 5), (1.2f, 5) })
        {
            foreach (var attribute in live.Properties)
            {
                // The type in the fraction tells the attributes apart, such as 1.201 for type 101
                // at 1.1, so a mix-up shows.
                attribute.value = OperationData.Create(number + (attribute.type / 1000f), power);
            }

            var sent = PlayerInfo.GetMyInfo([hero]).Property;

            Assert.Equal(
                live.Properties.Select(attribute => $"{attribute.type}: {attribute.value.ToJson()}").Order(),
                sent.Select(attribute => $"{attribute.Key}: {((OperationData)attribute.Value).ToJson()}").Order());
        }
    }

    [Fact]
    public void ThePlayersOwnRecordsFollowTheLiveAttributes_AndUnchangedOnesCauseNoSave()
    {
        using var rig = ArchiveRig.LoggedIn();
        var player = Player.GetInstance();
        Assert.True(NetWorksPlayerDataHelper.GetPlayerFightInfo().Attack!.IsZero);
        SystemsManager.GetInstance().Init();
        PropertyManager.GetInstance().Init(GameConstants.GAME_STATE_LEVEL);

        player.StorePropertyData();
        PlayerSnapshotProxy.GetInstance().Init();
        var info = NetWorksPlayerDataHelper.GetPlayerInfo([player.CurrentRoleID, -5]);

        // The unknown role -5 keeps its place in the list, with level 0.
        Assert.Equal([1, 0], info.RoleLevelList);
        Assert.Equal(player.MainRoleProperty![GameConstants.COMBAT_ATTRIBUTE_ATTACK_POWER], (OperationData)info.Property["101"]);
        Assert.Equal(1, PlayerSnapshotProxy.GetInstance().Data.RolesNum);
        // With the mark cleared, storing the same values again must not set it.
        player.Data.ClearDirty();
        player.StorePropertyData();
        Assert.False(player.Data.Dirty);
    }
}
