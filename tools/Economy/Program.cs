using Economy;

TableWriter.Write(args[1]);
