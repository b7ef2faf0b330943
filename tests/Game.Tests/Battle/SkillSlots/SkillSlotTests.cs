/*
 * Tests SkillmentSystem without its screens, on a record that the tests keep in hand. The
 * constructor passes the record in, initialises the system and turns each unlock, equip and
 * replace message into a short line in _heard. The tests then act through the system, its store or
 * a posted message, and compare return values, slots, record and, for equipping, the messages
 * heard.
 */
namespace Game.Tests;

public sealed class SkillSlotTests : IDisposable
{
    private readonly TestGame _game = TestGame.Light();
    /// <summary>
    /// Shared with the system, which writes its slots and granted skills into it, so the tests can
    /// read here what would be saved.
    /// </summary>
    private readonly RTSSkillSlotData _record = new();
    private readonly SkillmentSystem _skills = new(new PropGrowthSystem(belong2MainLevel: false));
    private readonly List<string> _heard = [];

    public SkillSlotTests()
    {
        _skills.PassInStorageData(_record);
        _skills.InitParameters();
        var scope = SingletonManager.GameScope;
        MSG_SKILL_UNLOCK.Listen(scope, slot => _heard.Add($"unlock {slot}"));
        MSG_SKILL_EQUIP.Listen(scope, (isIn, slot, id) => _heard.Add($"{(isIn ? "in" : "out")} {slot} {id}"));
        MSG_SKILL_REPLACE.Listen(scope, (slot, oldId, newId) => _heard.Add($"swap {slot} {oldId} {newId}"));
    }

    private SkillmentProxyLogic Store => _skills.ProxyLogic;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void SkillsTakeTheLowestFreeSlotAndRefusalsChangeNothing()
    {
        // Refused because all slots are still locked.
        Assert.False(_skills.Equip(2001));
        Assert.True(Store.OnlyUnlockSlot(0) && Store.OnlyUnlockSlot(1) && Store.OnlyUnlockSlot(2));

        Assert.True(_skills.Equip(2001) && _skills.Equip(2002) && _skills.Equip(2003));
        // Three refusals: no slot is free, and 2004 is in no slot, so it can be neither taken out
        // nor replaced. The list of messages below proves that they send nothing.
        Assert.False(_skills.Equip(2004) || _skills.Unequip(2004) || _skills.Replace(2004, 2005));
        // 2002 leaves slot 1, 2004 takes that gap, and 2005 takes over slot 0 from 2001, which
        // gives 2005, 2004, 2003.
        Assert.True(_skills.Unequip(2002) && _skills.Equip(2004) && _skills.Replace(2001, 2005));

        Assert.Equal([2005, 2004, 2003, 0, 0, 0], _record.Slots.Select(slot => slot.skillId));
        Assert.Equal(["in 0 2001", "in 1 2002", "in 2 2003", "out 1 2002", "in 1 2004", "swap 0 2001 2005"], _heard);
    }

    [Fact]
    public void EachFeatureUnlocksItsOwnSlotOnceUntilTheCopyIsReleased()
    {
        // Only the first id belongs to a slot; the other three must be ignored and unlock nothing.
        foreach (var systemId in (string[])[SystemIds.SkillSlot3, "100120", "100127", "wings"])
        {
            MSG_SYSTEM_OPEN.Post(systemId, 0);
        }

        Assert.True(_record.Slots[2].playAni);
        // Cleared by hand, so that the second opening of the same feature would be noticed if it
        // set the flag again.
        Store.Slots[2].playAni = false;
        MSG_SYSTEM_OPEN.Post(SystemIds.SkillSlot3, 0);
        // After the release the system must no longer hear messages, so the first slot stays
        // locked.
        _skills.Release();
        MSG_SYSTEM_OPEN.Post(SystemIds.SkillSlot1, 0);

        Assert.Equal([true, true, false, true, true, true], Store.Slots.Select(slot => slot.isLock));
        Assert.False(Store.Slots[2].playAni);
    }

    [Fact]
    public void ASkillIsGrantedOnceAndTemporaryOnesAreNeverSaved()
    {
        Assert.True(_skills.EquipByTemporary(11) && _skills.EquipBySystem(12) && _skills.EquipBySystem(13));
        // A granted skill is refused whichever way it was granted, and 14 cannot be withdrawn
        // because it never was granted.
        Assert.False(_skills.EquipBySystem(11) || _skills.EquipBySystem(12) || _skills.EquipByTemporary(12) || _skills.UnequipBySystem(14));
        Assert.Equal([11, 12, 13], Store.GetSkillIds());
        Assert.Equal([12, 13], _record.SystemSkillIds);

        // Once its temporary grant ends, 11 can be granted for good; it goes to the end of the
        // list, behind 13.
        Assert.True(_skills.UnequipByTemporary(11) && _skills.EquipBySystem(11) && _skills.UnequipBySystem(12));
        Assert.Equal([13, 11], _record.SystemSkillIds);
    }

    [Fact]
    public void TwoFeaturesMayNotGrantTheSameSkill()
    {
        var skill = TableDatas.GetRows("wing").First().Int("Skill");
        TableRows.Add("ring", 99, $"SkillID={skill}");
        // Single also demands that the tables themselves hold no such clash.
        Assert.Contains($"{skill} is granted by wing and ring", Assert.Single(new GrantedSkillCheck().FindProblems()));
    }

    [Theory]
    [InlineData(4, new[] { 2001, 2003, 2004, 77 })]
    [InlineData(8, new[] { 2001, 2003, 2004, 2005, 2006, 77 })]
    public void ARecordOfAnyLengthBecomesSixSlotsOfWhichLockedOnesDoNotFight(int saved, int[] fighting)
    {
        // Index 1, skill 2002, is locked and drops out of the fight. Of eight saved slots the last
        // two, 2007 and 2008, are cut off; four are filled up to six. The granted 77 follows the
        // slots.
        _record.Slots = [.. Enumerable.Range(0, saved).Select(index => new SkillSlot { skillId = 2001 + index, isLock = index == 1 })];
        _record.SystemSkillIds = [77];
        PropProxy.GetInstance().Data.DataDic.Add(2003, new RTSPropsItemData { PropID = 2003, PropLevel = 7 });

        // The constructor passed the record in while it was still empty, so it has to be passed in
        // again to be read.
        _skills.PassInStorageData(_record);
        Store.SaveData();

        Assert.Equal(fighting, Store.GetSkillIds());
        Assert.Equal(fighting.Select(id => id == 2003 ? 7 : 1), Store.GetSkillLevels());
        Assert.Equal(SkillmentProxyLogic.SlotCount, _record.Slots.Count());
    }
}
