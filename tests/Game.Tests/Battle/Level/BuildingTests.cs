/*
 * Tests the houses of a fight: how damage turns into blows, how blows loosen pieces and break
 * rooms, and what the people inside do about it. Most tests make a house with Build, damage it
 * through its rooms, its feature or the house itself, let game time pass with Game.Play and then
 * look at the pieces. Build also sends the id of a broken room to _reports, which the room test
 * reads. Much of the damage works over time, so the seconds played between a hit and a check are
 * part of what is tested.
 */
using Game.Modes.DestroyBuilding;
using static Game.Config.GameConstants;

namespace Game.Tests;

public sealed class BuildingTests : LevelTest
{
    /// <summary>
    /// The critical point of 0.5 is the limit that the rows with 0.5 and 0.51 lie on either side
    /// of. The interval of 0.2 is shorter than the 0.25 seconds played per round in the test, so a
    /// waiting blow is due by the next update.
    /// </summary>
    private static readonly Fracture2DConfiguration Blows = new(
        1, 50, 20, 5, 260, 1200, 0.5f, 14, 70, [0, 1], [0, 0, 0, 0], 1,
        Interval: 0.2f, CriticalPoint: 0.5f, Count: 1, ResidueCount: 2, 0.65f, []);

    /// <summary>
    /// Room ids in the order they were reported. xUnit makes a new instance for each test, so the
    /// list starts empty.
    /// </summary>
    private readonly List<int> _reports = [];

    /// <summary>
    /// A weight of exactly 0.5 still lands at once, while 0.51 is put off. The residue matters too:
    /// 0.4 is below the limit, but with a residue of 0.4 it becomes two later blows.
    /// </summary>
    [Theory]
    [InlineData(0f, 1f, 1, 0)]
    [InlineData(0.5f, 1f, 1, 0)]
    [InlineData(0.51f, 1f, 0, 1)]
    [InlineData(0.9f, 1f, 0, 2)]
    [InlineData(0.4f, 0.4f, 0, 2)]
    [InlineData(0.6f, 0.6f, 0, 1)]
    public void AHitDealsOneBlowAtOnceOrASeriesLater(float weight, float residue, int atOnce, int later)
    {
        List<Vector2> blows = [];
        // The two techniques strike at different points, (0, 0) and (1, 1), so the position of a
        // blow tells which of them dealt it.
        var master = new KungFuMaster(Blows, [new Technique(1, [0, 0, 0, 0], 0), new Technique(2, [1, 1, 1, 1], 3)], blows.Add);
        master.Drunken(weight, residue);
        master.Update();
        Assert.Equal(atOnce, blows.Count);

        // Four rounds make one second, enough for the longest series here, two blows, and for a
        // surplus third to show up.
        for (var i = 0; i < 4; i++)
        {
            Game.Play(0.25);
            master.Update();
        }

        Assert.Equal([.. Enumerable.Repeat(Vector2.Zero, atOnce), .. Enumerable.Repeat(Vector2.One, later)], blows);
    }

    [Fact]
    public void ARoomCracksBurnsAndBangsOnceAndIsWholeAfterAReset()
    {
        var house = Build("house-bakery");
        var room = house.GetRoom(1, 1)!.graphic;
        var stages = GameServer.GetInstance().Configuration.ElementStage;
        // The weight is what the room has left, not what it loses: 1 leaves the glass whole, and
        // the configured stages then take it down step by step.
        RoomGlass.Look After(float weight)
        {
            room.OnDamaged(weight);
            return room.Glass!.State;
        }

        // The elements are evaluated from left to right, so this is one room losing strength. The
        // last After(1) shows that glass which is gone does not come back when the weight rises.
        Assert.Equal(
            [RoomGlass.Look.Whole, RoomGlass.Look.Cracked, RoomGlass.Look.Splintered, RoomGlass.Look.Gone, RoomGlass.Look.Gone],
            [After(1), After(stages[0]), After(stages[1]), After(stages[2]), After(1)]);
        Assert.Empty(_reports);

        // Each stage is passed twice, yet four calls may give only two reports. The glass stages
        // before them gave none.
        Array.ForEach([stages[3], stages[3], stages[4], stages[4]], room.OnDamaged);
        Assert.Equal([3, 3], _reports);
        Assert.DoesNotContain(house.GetUndamagedRooms(), other => other.id == 3);

        // The soot comes a second after the fire, and must not reach a house that was rebuilt meanwhile.
        house.Reset();
        Game.Play(2);
        Assert.Equal((false, RoomGlass.Look.Whole, Color.White), (room.broken, room.Glass!.State, room.Picture.Color));
    }

    [Fact]
    public void ABlowWeakensWhatIsNearAndKnocksOutWhatHasNoStrengthLeft()
    {
        // The two rooms are two columns apart: the first takes the blow at its centre, the other
        // must be out of its reach and keep its full weight of 1.
        var house = Build("house-bakery");
        var piece = house.GetRoom(0, 1)!.graphic.Node.Get<BuildingElement>()!;
        house.feature.Blow(piece.Box.Center);
        Assert.Equal(1 - GameServer.GetInstance().Configuration.Damping, piece.Weight, 0.001f);
        Assert.Equal(1, house.GetRoom(2, 1)!.graphic.Node.Get<BuildingElement>()!.Weight);

        // Counting starts at 1 because one blow has already fallen. With a damping of 0.25, the
        // counts 1, 2 and 3 pass the check and the fourth blow must use up the weight. The bound
        // also keeps the loop from running on if blows stop weakening the piece.
        for (var blows = 1; piece.Weight > 0; blows++)
        {
            Assert.Equal((false, true), (piece.IsOut, blows < 1 / GameServer.GetInstance().Configuration.Damping));
            house.feature.Blow(piece.Box.Center);
        }

        Assert.True(piece.IsOut);
    }

    [Fact]
    public void EveryHouseStandsWhileItHasHealthThenLeavesNothingAliveAndCanBeRebuilt()
    {
        foreach (var name in Art.Names.Where(name => name.StartsWith("house-") && name != "house-rubble"))
        {
            var house = Build(name);
            var pieces = house.feature.Elements;
            // Nineteen hits of 0.05 add up to 0.95, so the house is badly hurt but has not lost
            // everything. The second argument falls along with them, from 1 at the first hit to
            // 0.1 at the last.
            for (var hit = 0; hit < 19; hit++)
            {
                house.Drunken(0.05f, 1 - (hit * 0.05f), isCritical: true);
                Game.Play(0.2);
            }

            // Upper pieces may fall by now. It is enough that one piece of the ground floor is
            // still where it was built.
            var groundFloor = pieces.Where(piece => piece.Type == ElementType.Foundation);
            Assert.True(groundFloor.Any(IsInPlace), $"{name} has left its place");

            house.Collapse();
            Game.Play(2.2);
            Assert.True(house.feature.IsAtRest && !pieces.Any(piece => piece.Node.Active), $"{name} is not gone");
            Assert.Empty(house.GetUndamagedRooms());

            house.Reset();
            Game.Play(0.5);
            Assert.All(pieces, piece =>
                Assert.True(piece.Node.Active && Vector2.Distance(piece.Node.Position, piece.Box.Center) < 0.001f));
        }

        // A piece may be shaken by up to one unit and still count as standing. After a reset the
        // tolerance is only 0.001.
        static bool IsInPlace(BuildingElement piece) =>
            !piece.IsOut && Vector2.Distance(piece.Node.LocalPosition, piece.Box.Center) < 1;
    }

    [Fact]
    public void WhereOnlyTheDamageCountsTheNextHouseStandsUpForASpentOne()
    {
        // The test needs a running level of this type, so it waits for the level before it builds
        // the house.
        MSG_LEVEL_GOTO_EPISODE_SINGLE.Post(Rows<SkyLineInfo>.Get(1).levelID);
        Game.Until(() => Battlefield.Level?.LevelType == LEVEL_TYPE_DESTROYBUILDING, "the skyline");
        var house = Build("house-skyline");
        // The limit of 400 hits, 20 seconds of play, turns a house that never falls into a failed
        // test instead of an endless loop.
        for (var hit = 0; !house.IsDown; hit++)
        {
            Assert.True(hit < 400, "The house never falls");
            house.Drunken(0.2f, 1, isCritical: true);
            Game.Play(0.05);
        }

        // The same object must be standing again two seconds later, without a call to Reset.
        Game.Play(2);
        Assert.False(house.IsDown);
        Assert.All(house.feature.Elements, piece => Assert.False(piece.IsOut));
    }

    [Fact]
    public void InSleepModeAHouseFallsWithoutAnyPhysics()
    {
        var house = Build("house-clock");
        // Switched on after the house is built and before it is hit. The weight of 1 at the end
        // shows that the hit did not weaken a piece, and the missing rig that no physics was set
        // up for the fall.
        GameServer.GetInstance().inSleepMode = true;
        house.Drunken(0.3f, 1, isCritical: false);
        house.Collapse();
        Game.Play(0.3);
        Assert.All(house.feature.Elements, piece => Assert.True(piece is { Rig: null, Weight: 1, Node.Active: false }));
    }

    [Fact]
    public void ResidentsMakeRoomForNewcomersAndJumpOnceWhenTheirRoomBreaks()
    {
        var house = Build("house-bakery");
        // Four is the most residents at a time. Two rounds of three make six, so two of the first
        // three have to go.
        var residents = new BuildingMonsterPair(4, house);
        residents.Rotate(3);
        // Copied before the second round, because that round changes the rooms.
        BaseSprite[] first = [.. residents.rooms.Values];
        residents.Rotate(3);
        Assert.Equal((2, 4), (first.Count(unit => unit.IsDying), residents.rooms.Count));

        var (roomID, jumper) = residents.rooms.First();
        residents.OnRoomDestroyed(roomID);
        // Taken after the first call, so the second call for the same room must neither move the
        // jumper nor start the jump again.
        var start = jumper.go.Position;
        residents.OnRoomDestroyed(roomID);
        Assert.True(jumper is { IsDying: true, DyingData.LeavesTheGround: true });
        Assert.Equal(start, jumper.go.Position);

        residents.Release();
        // With every room at zero there is nowhere left to move in, so a new round brings nobody.
        house.allRooms.ToList().ForEach(room => room.graphic.OnDamaged(0));
        residents.Rotate(3);
        Assert.Empty(residents.rooms);
    }

    [Fact]
    public void InAFightTownsfolkComeToTheWindowsAndAllGetOutWhenTheHouseFalls()
    {
        Game.Until(() => Residents().Any(), "a resident");
        // Kept in an array, because Residents looks at who is under a room right now and could
        // miss those who have jumped out.
        BaseSprite[] residents = [.. Residents()];
        Assert.All(residents, unit => Assert.False(unit.Border.IsRunning));

        // ToList makes a copy first, so the loop does not run over a collection that a falling
        // house may change.
        Units.GetAllSprites().OfType<NormalBuildingSprite>().ToList().ForEach(house => house.Dying());
        Game.Play(0.6);
        Assert.All(residents, unit => Assert.True(unit.DyingData.LeavesTheGround));

        static IEnumerable<BaseSprite> Residents() => Units.GetAllSprites().Where(unit => unit.go.GetAbove<RoomGraphic>() != null);
    }

    [Fact]
    public void ALandlordAppearsInTheRoomHeIsCalledTo()
    {
        var room = Build("house-inn").GetRoom(0, 2)!;
        var landlord = BuildingLogic.CreateLoadlord(room)!;
        Assert.Equal((SPRITE_TYPE_BIOLOGY_LANDLORD, room.graphic.Node.Position), (landlord.SpriteType, landlord.go.Position));
    }

    private Building Build(string name)
    {
        // The node is not used again, but making it ties the record to a place in a field. The
        // building is created from the record after that.
        var data = new BuildingData { house = name };
        _ = new FieldNode("house", records: [data]);
        var house = new Building(data, new Node("field"), Rows<LandLook>.Get(1));
        house.SetRoomBrokenCallback(_reports.Add);
        return house;
    }
}
