using System.Runtime;

namespace Desktop;

/// <summary>
/// Gets ready on idle cores what the way to the street needs for the first time. It waits for the loading screen, because any earlier it
/// would hold up the thread that opens the window. Nothing in here touches the stage, and the game works the same without it.
/// </summary>
internal static class HeadStart
{
    public static void Begin(string folder)
    {
        // The runtime compiles what the last start needed from here on.
        ProfileOptimization.SetProfileRoot(folder);
        ProfileOptimization.StartProfile("start.profile");
        Task.Run(ProtoRequest.WarmUp);
        Task.Run(DescribeSavedModels)
            .ContinueWith(_ => FieldLibrary.WarmUp())
            .ContinueWith(_ => Effects.WarmUp());
    }

    private static void DescribeSavedModels()
    {
        var contracts = SavedContracts.Settings.ContractResolver!;
        foreach (var type in AssemblyIndex.ClassesBelow(typeof(ArchivesModelBase)))
        {
            contracts.ResolveContract(type);
        }
    }
}
