/*
 * Follows skills from release through hits and cool down, and checks the table data that feeds
 * them. Tests build a skill from cells with Learn, Cast or Define, then either step that skill by
 * hand or let the role's skillManager run it inside the Arena. Cells are appended to a common
 * beginning, and a later cell replaces an earlier one of the same name. Results are read from
 * skill states, posted messages and the values that SkillConfig computes for a level.
 */
namespace Game.Tests;

public sealed class SkillCycleTests : ArenaTest
{
    /// <summary>
    /// In the first row the hits start after 0.2 of idle time plus one interval, at 0.5, and go on
    /// until the release ends at 0.2 + 1 = 1.2, so 1.1 is the last. Without ReleaseZero=0 the first
    /// hit comes at 0. An interval of 0 gives a single hit instead of an endless run.
    /// </summary>
    [Theory]
    [InlineData("ReleaseZero=0 ReleaseEmpty=0.2 ReleaseInterval=0.3", new[] { 0.5, 0.8, 1.1 })]
    [InlineData("ReleaseInterval=0.3", new[] { 0, 0.3, 0.6, 0.9 })]
    [InlineData("ReleaseInterval=0.3 ReleaseLimit=2", new[] { 0, 0.3 })]
    [InlineData("ReleaseInterval=0", new[] { 0.0 })]
    public void HitsComeAtTheirTimesAndTheCoolDownFollows(string timing, double[] expected)
    {
        Dummy();
        var skill = Learn(Blow + "BaseDamage=1 ReleaseTime=1 ReleaseLimit=10 " + timing);
        var times = new List<double>();
        MSG_SKILL_DAMAGE.Listen(Stage.Root.Scope, (_, _) => times.Add(Math.Round(skill.CurTime, 1)));

        skill.Release();
        // 130 steps of 0.01 make 1.3 seconds, just beyond the longest release of 1.2, so the skill
        // is in its cool down when the loop ends.
        for (var step = 0; step < 130; step++)
        {
            skill.Update(0.01f);
        }

        Assert.Equal(expected, times);
        Assert.Equal(Skill.State.CD, skill.CurState);
    }

    [Fact]
    public void CoolDownTakesTheOwnersFactorOrAGivenLengthAndIsNeverNegative()
    {
        With(Role, "118=0.75");
        var skill = Learn(Blow + "CDTime=8 CDType=1");
        skill.ChangeState(Skill.State.CD);
        // The owner's factor shortens the length from the table, 8 * 0.75 = 6. The length of 3
        // passed in below is taken as it is and not scaled to 2.25.
        Assert.Equal(6, skill.TotalTime);
        skill.ChangeState(Skill.State.CD, 3);
        Assert.Equal(3, skill.TotalTime);

        // Negative lengths count as finished, so one step is enough to make the skill usable
        // again.
        var overgrown = Cast(Blow + "CDTime=-2 ReleaseTime=-1");
        Arena.Host.Step();
        Assert.True(overgrown.IsUsable);
    }

    [Fact]
    public void OnlyTheLastQueuedSkillFollowsWhileParallelOnesStartAtOnce()
    {
        Skill[] skills =
            [Learn(Blow + "ReleaseTime=1"), Learn(Blow), Learn(Blow), Learn(Blow + "ReleaseType=2"), Learn(Blow + "SkillType=3")];
        Role.skillManager!.UseSkillById(skills[0].skillData.id);
        // The first skill has to be running before the others are requested, or there would be
        // nothing to queue behind.
        Arena.Host.Step();

        skills.Skip(1).ToList().ForEach(skill => Role.skillManager.UseSkillById(skill.skillData.id));
        // The second and third skill are still usable because they wait. The last two run beside
        // the first and have started. Later the second is still unused, since the third took its
        // place in the queue.
        Assert.Equal([false, true, true, false, false], skills.Select(skill => skill.IsUsable));
        Arena.Play(1.5);

        Assert.Equal([false, true, false, false, false], skills.Select(skill => skill.IsUsable));
        Assert.False(Role.skillManager.InSkillRelease());
    }

    [Fact]
    public void CoolDownThatIsEndedInItsFirstFrameDoesNotBlockTheQueue()
    {
        var skill = Learn(Blow + "SystemEnum=2 LevelRelevantId=4001");
        Role.skillManager!.UseSkillById(skill.skillData.id);
        Assert.True(Arena.Host.RunUntil(() => skill.CurState == Skill.State.CD));

        // The cool down is ended in the very frame in which it began, before the manager has had a
        // step to see it. The manager must still notice that the release is over.
        Role.skillManager.ForceToUsable();
        Arena.Host.Step();

        Assert.False(Role.skillManager.InSkillRelease());
    }

    [Fact]
    public void SlotSkillsTellTheirButtonsAndWaitForATapWhenAutoIsOff()
    {
        var told = new List<(int State, float Seconds)>();
        var skill = Learn(Blow + "SystemEnum=2 LevelRelevantId=4001");
        MSG_SKILL_STATUS_CHANGED.Listen(Stage.Root.Scope, (_, state, seconds) => told.Add((state, seconds)));
        Player.GetInstance().Skill_autoRelease = false;
        Role.OnBattleBegin();
        Arena.Play(1);
        // A second of battle without a message shows that the skill does not start by itself while
        // Skill_autoRelease is off. What is told later therefore comes from the click.
        Assert.Empty(told);

        MSG_SKILL_CLICK.Post(skill.skillData.id);
        Arena.Play(16);

        Assert.Equal([(2, 0.1f), (3, 5), (1, 10), (1, 10)], told);
    }

    [Fact]
    public void RingsOfAttachedSkillsAndDescriptionsEndAndAreNamedByTheCheck()
    {
        Dummy();
        // The two rows point at each other, which relies on their getting the ids 901 and 902 in
        // this order. Following the ring has to stop after each row has hit once, hence 10 and 20.
        var first = Learn(Blow + "BaseDamage=1 ReleaseType=3 AttachId=902 DescRelevantId=902 DescKey=a{0} DescParam=3 DescType=2");
        Cast(Blow + "BaseDamage=2 AttachId=901 DescRelevantId=901 DescKey=b");

        Assert.Equal([10, 20], Shown);
        Assert.EndsWith("b", first.skillData.GetDescription(1));
        // There are two rings, one of attached skills and one of descriptions, and each is
        // reported for both of its rows, which makes 4.
        Assert.Equal(4, new UnitTableCheck().FindProblems().Count(problem => problem.Contains("leads back")));
    }

    [Fact]
    public void ValuesGrowUpToTheHighestLevelAndStarsAddToThoseThatGrow()
    {
        var data = SkillConfig.GetSkillData(Define(Blow + "BaseDamage=1 MaxLevel=5 LevelParam=3 VariableValue=0.5"))!;
        // Each level above the first adds 0.5, so level 5 gives 1 + 4 * 0.5 = 3. Level 9 is beyond
        // MaxLevel and counts as 5.
        Assert.Equal([1, 3, 3], new[] { 1, 5, 9 }.Select(data.GetDamageAddition));

        With(Role, "128=0.5 132=1.5");
        // At level 1 the damage is 1 + 0.5 + 1.5 = 3. The cool down does not grow with this row's
        // LevelParam, so it stays at 5 despite the stars and the high level.
        Assert.Equal((3, 5), (data.GetDamageAddition(1), data.GetCDTime(9)));
        Assert.Equal("Every boot flies at once. 6 hits of 337.50% damage.", SkillConfig.GetSkillData(10711)!.GetDescription(2));
    }

    [Fact]
    public void StarsLetDazzledDefendersMissForLongerAndNoLessOften()
    {
        var dazzle = SkillConfig.GetSkillData(10112)!;
        With(Role, "132=0.5");
        // The buff value is negative, so adding the 0.5 to -0.4 would turn the handicap into a
        // bonus of 0.1. The stars may lengthen the time but have to leave this value alone.
        Assert.Equal((-0.4f, 4.5f), (dazzle.GetBuffValue(1), dazzle.GetValue(VariableType.BUFF_TIME, 1)));
    }

    [Theory]
    [InlineData("SkillAction=12")]
    [InlineData("SkillAction=2 Param12=2 Param13=1")]
    [InlineData("SkillAction=5 Param0=1 Param2=3&12 Param3=0.1 Param4=0&0")]
    public void UnreadableRowIsLeftOutAndTheUnitGoesOnWithoutIt(string cells)
    {
        var id = Define(cells);
        Role.skillManager!.EquipSkill(id);

        // Equipping such a row must not throw. It leaves no skill behind and logs the id, and the
        // last check shows that other rows can still be read.
        Assert.Null(Role.skillManager.GetSkill(id));
        Assert.Contains($"Missing Skill Data {id}", Arena.Errors);
        Assert.NotNull(SkillConfig.GetSkillData(10001));
    }

    [Fact]
    public void LevelsOfSkillsAndOfAurasComeFromDifferentFeatures()
    {
        var levels = SkillLevels.GetInstance();
        levels.Register(SystemEnum.WIND, _ => 7);
        levels.Register(SystemEnum.UnionBoss, _ => 4);
        var (wing, boss) = (Learn(Blow + "SystemEnum=10").skillData, Learn(Blow + "SystemEnum=15").skillData);

        // The feature of the wing skill supplies a skill level and that of the boss skill an aura
        // level. Asked for the other kind, each falls back to 1 although a level of 7 or 4 is
        // registered.
        Assert.Equal((7, 1, 1, 4), (levels.OfSkill(wing), levels.OfAura(wing), levels.OfSkill(boss), levels.OfAura(boss)));
    }

    [Theory]
    [InlineData("ScopeType=0 ScopeSizeX=18 ScopeSizeY=2", 2)]
    [InlineData("ScopeType=1", 3)]
    [InlineData("ScopeType=2", 0)]
    [InlineData("ScopeType=3 ScopeSizeY=6", 1)]
    [InlineData("ScopeType=7", 0)]
    [InlineData("TargetCount=2", 2)]
    public void ScopeAndCountDecideHowManyOfTheNearestAreHit(string scope, int hit)
    {
        // The order matters, because the result is compared with the first units of this array.
        // Hitting the right number of units but not the nearest ones fails too.
        BaseSprite[] nearestFirst = [Dummy(0), Dummy(4), Dummy(9), Dummy(30)];
        Cast(Blow + "BaseDamage=1 TargetCount=9 " + scope);

        Assert.Equal(nearestFirst.Take(hit), nearestFirst.Where(dummy => Lost(dummy) > 0));
    }
}
