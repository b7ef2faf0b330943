using Game.Debug;

namespace Game.Tests;

public sealed class TutorialTests : GrowthTest
{
    private static Tutorial Guides => Tutorial.GetInstance();

    [Fact]
    public void EveryGuideOfAnUnlockCanBeTappedToItsEndAndNeverComesAgain()
    {
        var unlocks = Rows<Guide>.All.Where(guide => guide.Trigger == Tutorial.Trigger.SYSTEM_OPEN).OrderBy(UnlockLevel);
        foreach (var guide in unlocks)
        {
            Guides.SkipTutorial(true);
            FastForward.PastLevel(UnlockLevel(guide));
            Game.Play(1);
            UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
            Guides.SkipTutorial(false);
            MSG_TUTORIAL_TRIGGER.Post(guide.Trigger, guide.Param1, 0);
            Game.Until(() => Guides.InTutorial, $"guide {guide.ID}");
            var reachedItsEnd = false;
            using var listening = new Scope();
            MSG_TUTORIAL_END.Listen(listening, (success, _, _, _, _) => reachedItsEnd = success);
            TapThrough();
            Assert.True(reachedItsEnd && Runs(guide.ID) > 0, $"Guide {guide.ID}: {string.Join(", ", Game.Host.Logged)}");
            MSG_GAMESTATE_TRANS_2_LEVEL.Post();
            MSG_TUTORIAL_TRIGGER.Post(guide.Trigger, guide.Param1, 0);
            Game.Play(1);
            Assert.False(Guides.InTutorial);
        }

        Assert.True(SystemsManager.GetInstance().EquipmentSystem.GetWearingEquipmentID(GameConstants.EQUIPMENT_TYPE_WEAPON) > 0);
    }

    [Fact]
    public void OnlyTheLitControlAnswersAndItAnswersOnce()
    {
        StartFirstGuide();
        var growth = SystemsManager.GetInstance().AttributeGrowthSystem;
        Game.Host.Tap(Game.Host.FindWidget("Growth102/Buy")!.WorldRect.Center);
        Game.Host.Tap(Game.Host.FindWidget("Growth101/Buy")!.WorldRect.Center);
        Game.Play(1);
        Assert.Equal((2, 1, 1), (growth.GetCurrentLv(101), growth.GetCurrentLv(102), Runs("1")));
        Assert.False(Views.PanelIsOpen<UITutorialView>() || Views.InTutorial);

        Restart(hoursAway: 0);
        Assert.Equal(1, Runs("1"));
    }

    [Fact]
    public void AGuideWhoseControlGoesAwayLetsThePlayerGoAndMayComeAgain()
    {
        StartFirstGuide();
        Game.Host.FindWidget("Growth101")!.Active = false;
        Game.Play(2);
        Assert.Equal((false, false, 0), (Guides.InTutorial, Views.PanelIsOpen<UITutorialView>(), Runs("1")));
    }

    [Fact]
    public void AGuideWaitsForTheMainScreen()
    {
        Guides.SkipTutorial(false);
        Views.Open<UISettingView>();
        MSG_TUTORIAL_TRIGGER.Post(Tutorial.Trigger.LEVEL_FAILD, 1, 0);
        MSG_TUTORIAL_TRIGGER.Post(Tutorial.Trigger.LEVEL_FAILD, 1, 0);
        Game.Play(2);
        Assert.False(Guides.InTutorial);

        Views.Close<UISettingView>();
        Game.Play(1);
        Tap("UITutorialView/Next");
        Assert.Equal((false, 1), (Guides.InTutorial, Runs("3")));
    }

    private static int Runs(string guide) => TutorialProxy.GetInstance().GetCompletionCount(guide);

    private static int UnlockLevel(Guide guide) =>
        TableDatas.GetRow("system_open", guide.Param1).Int("OpenPara0") - LevelCatalogue.FirstMainLevel!.levelID + 1;

    private void StartFirstGuide()
    {
        Guides.SkipTutorial(false);
        MSG_TUTORIAL_TRIGGER.Post(Tutorial.Trigger.LEVEL_START, LevelCatalogue.FirstMainLevel!.levelID, 0);
        Game.Until(() => Game.IsShown("UITutorialView/Target"), "the light");
        Game.Play(0.5);
    }

    private void TapThrough()
    {
        while (Guides.InTutorial)
        {
            Game.Until(() => !Guides.InTutorial || Game.IsShown("UITutorialView/Target") || Game.IsShown("UITutorialView/Next"));
            if (Guides.InTutorial)
            {
                Tap(Game.IsShown("UITutorialView/Next") ? "UITutorialView/Next" : "UITutorialView/Target");
            }
        }
    }
}
