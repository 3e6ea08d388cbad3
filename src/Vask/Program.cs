Console.WriteLine("Vask");
