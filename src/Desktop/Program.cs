using var host = new HeadlessHost();
host.Step();
