/*
 * Runs the benchmarks whose names contain one of the arguments, or all without arguments, and
 * returns 1 if any limit was missed; a process that served as a measured window leaves first.
 */
using Bench;

if (StartBenchmark.WasEmptyWindow() || GameWindow.WasOpened())
{
    return 0;
}

var chosen = typeof(Benchmark).Assembly.GetTypes()
    .Where(type => type.IsSubclassOf(typeof(Benchmark)) && !type.IsAbstract)
    .Where(type => args.Length == 0 || args.Any(word => type.Name.Contains(word, StringComparison.OrdinalIgnoreCase)))
    .OrderBy(type => type.Name);

var missed = 0;
foreach (var type in chosen)
{
    Console.WriteLine(type.Name);
    var benchmark = (Benchmark)Activator.CreateInstance(type)!;
    benchmark.Run();
    missed += benchmark.Missed;
}

return missed == 0 ? 0 : 1;
